#pragma once
#include "tools/characters/Character.h"
#include "tools/characters/Sculpture.h"
#include "tools/characters/Skeleton.h"

namespace characters {

// All that is worn over the body.
void MakeCostume(Sculpture& costume, const BodySkeleton& skeleton, const Character& character);

}  // namespace characters
