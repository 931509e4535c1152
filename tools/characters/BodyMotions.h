#pragma once
#include "tools/characters/Character.h"
#include "tools/characters/Motion.h"

namespace characters {

// idle, appeal, walk, attack, cast, hit, fall, down and victory, around the character's own way to stand. They fit
// every other body too.
std::vector<Motion> BodyMotions(const Character& character, const BodySkeleton& skeleton);

}  // namespace characters
