#pragma once
#include "tools/characters/cast/Costume.h"
#include "tools/characters/shaping/Sculpture.h"

namespace characters {

// From the neck down, with all that is sewn on.
Sculpture MakeDressedBody(const Costume& costume);

}  // namespace characters
