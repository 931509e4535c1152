#pragma once
#include "tools/characters/Character.h"
#include "tools/characters/Sculpture.h"
#include "tools/characters/Skeleton.h"

namespace characters {

// Counts from the middle of the head. The first bone carries all that does not swing.
struct HairModel {
  // Where a ribbon holds it: a bow that looks along z, or a band around z.
  struct Tie {
    Mat4 At;
    float Size;
    bool IsBow = true;
    int Bone = 0;
  };

  Skeleton Bones;
  Sculpture Fringe, Rest;
  std::vector<Tie> Ties;
};

HairModel MakeHair(const Character& character, Vec3 headJoint);

}  // namespace characters
