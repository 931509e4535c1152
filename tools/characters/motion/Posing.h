#pragma once
#include "tools/characters/motion/Posture.h"
#include "tools/characters/shaping/Skeleton.h"

namespace characters {

// By bone. Hands and feet reach their goals over elbows and knees; the skirt gives way to the legs and to the floor.
std::vector<Joint> PoseBody(const Posture& posture);

}  // namespace characters
