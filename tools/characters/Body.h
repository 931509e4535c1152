#pragma once
#include "tools/characters/Character.h"
#include "tools/characters/Sculpture.h"
#include "tools/characters/Skeleton.h"

namespace characters {

// Half the width and depth of the trunk by height.
float TrunkWidth(float height);
float TrunkDepth(float height);
Influence TrunkBones(const BodySkeleton& skeleton, float height);
// Along an arm, in lengths from the shoulder.
Influence ArmBones(const BodySkeleton::Limbs& limbs, float way);

// Trunk, arms, hands, legs and shoes.
void MakeBody(Sculpture& body, const BodySkeleton& skeleton, const Character& character);

}  // namespace characters
