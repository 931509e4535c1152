#pragma once
#include "tools/characters/cast/Person.h"
#include "tools/characters/shaping/Sculpture.h"
#include "tools/characters/shaping/Skeleton.h"

namespace characters {

// Counts from the middle of the head. The first bone carries all that does not swing.
struct HairModel {
  Skeleton Bones;
  Sculpture Fringe, Rest, Ties;
};

HairModel MakeHair(HairStyle style, Fringe fringe);

}  // namespace characters
