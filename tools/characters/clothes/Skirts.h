#pragma once
#include "tools/characters/cast/Costume.h"
#include "tools/characters/shaping/Sculpture.h"
#include "tools/characters/shaping/Skeleton.h"

namespace characters {

inline constexpr float WaistHeight = 1.475f;

// Of a place in the skirt or in what lies on it: all layers move alike.
Influence SkirtBones(const BodySkeleton& skeleton, Vec3 place);
// With its petticoat.
void AddSkirt(Sculpture& to, const BodySkeleton& skeleton, const Costume& costume);

}  // namespace characters
