#pragma once
#include "tools/characters/Character.h"
#include "tools/characters/Sculpture.h"
#include "tools/characters/Skeleton.h"

namespace characters {

// Counts from the middle of the head. The first bone carries all that does not swing.
struct HairModel {
  Skeleton Bones;
  std::vector<std::vector<int>> Swinging;
  Sculpture Fringe, Rest;
  std::vector<std::pair<Vec3, int>> BraidEnds;  // with their bone: bows go there
};

HairModel MakeHair(const Character& character, Vec3 headJoint);

}  // namespace characters
