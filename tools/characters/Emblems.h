#pragma once
#include "tools/characters/Character.h"
#include "tools/characters/Sculpture.h"

namespace characters {

// About 1 from its middle to its edge.
Plate PlateOf(Emblem emblem);

struct Badge {
  Emblem Kind;
  float Size;
  bool HasTwoFaces = false;
};

// A character's own sign in a rim of metal.
void AddEmblem(Sculpture& to, const Mat4& at, const Badge& badge, const Influence& bones);

}  // namespace characters
