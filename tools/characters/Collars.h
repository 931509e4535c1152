#pragma once
#include "tools/characters/Character.h"
#include "tools/characters/Sculpture.h"
#include "tools/characters/Skeleton.h"

namespace characters {

// All that lies around the neck and on the shoulders, with the brooch.
void AddCollar(Sculpture& to, const BodySkeleton& skeleton, const Character& character);

}  // namespace characters
