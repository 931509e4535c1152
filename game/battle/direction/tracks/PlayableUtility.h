#pragma once
#include "engine/math/Numbers.h"
#include "engine/timeline/ClipBehaviour.h"

namespace PlayableUtility {

// How far the clip has come, 0…1.
inline float GetPlayableProgress(const engine::FrameInfo& info) {
  return engine::Clamp(static_cast<float>(info.LocalTime / info.ClipDuration), 0, 1);
}

}  // namespace PlayableUtility
