#pragma once
#include "tools/characters/cast/Costume.h"
#include "tools/characters/shaping/Sculpture.h"
#include "tools/characters/shaping/Skeleton.h"

namespace characters {

// On the trunk or above it; the angle in radians from the front over the left.
Point OnTrunk(const BodySkeleton& skeleton, float angle, float height, float above = 0);
// Of a place on the trunk or in what lies on it.
Influence TrunkBones(const BodySkeleton& skeleton, Vec3 place);
// Along an arm, in lengths from the shoulder.
Influence ArmBones(const BodySkeleton::Limbs& limbs, float way);
// A tube with a row at each of those ways.
void AddAlongArm(Sculpture& to, const BodySkeleton& skeleton, const BodySkeleton::Limbs& limbs,
                 const std::vector<float>& ways, const Profile& radius, int columns, const Sculpture::Tints& tint);

// Trunk, arms, hands, legs and shoes.
void MakeBody(Sculpture& body, const BodySkeleton& skeleton, const Costume& costume);

}  // namespace characters
