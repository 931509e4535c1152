#pragma once
#include "tools/characters/Character.h"
#include "tools/characters/Sculpture.h"
#include "tools/characters/Skeleton.h"

namespace characters {

inline constexpr float WaistHeight = 1.475f;

// Of a place in the skirt or in what lies on it: all layers move alike.
Influence SkirtBones(const BodySkeleton& skeleton, Vec3 place);
// With its petticoat.
void AddSkirt(Sculpture& to, const BodySkeleton& skeleton, const Character& character);

}  // namespace characters
