#pragma once
#include "tools/characters/cast/Costume.h"
#include "tools/characters/shaping/Sculpture.h"
#include "tools/characters/shaping/Skeleton.h"

namespace characters {

// All that lies around the neck and on the shoulders, with the brooch.
void AddCollar(Sculpture& to, const BodySkeleton& skeleton, const Costume& costume);

}  // namespace characters
