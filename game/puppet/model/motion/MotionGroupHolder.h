#pragma once
#include <string>

#include "engine/animation/Clip.h"

namespace Corvane::Core3d {

// The clips with which a puppet fights. Each may be none.
struct MotionGroupHolder {
  std::string Name;
  engine::Ref<engine::Clip> Idle, Breakdown, OneShot, Arts, Magic, Support, Damage, Death;
};

}  // namespace Corvane::Core3d

using Corvane::Core3d::MotionGroupHolder;
