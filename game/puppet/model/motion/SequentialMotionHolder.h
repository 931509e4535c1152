#pragma once
#include "engine/animation/Clip.h"

namespace Corvane::Core3d {

// One step of a sequential motion.
struct SequentialMotionHolder {
  engine::Ref<engine::Clip> Clip;
  float FadeTime = 0;  // seconds of the fade into it
  float EndTime = 0;   // seconds that it lasts
  bool IsLoop = false;
};

}  // namespace Corvane::Core3d

using Corvane::Core3d::SequentialMotionHolder;
