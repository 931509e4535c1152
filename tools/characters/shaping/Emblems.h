#pragma once
#include "tools/characters/shaping/Sculpture.h"

namespace characters {

enum class Emblem { Star, Drop, Heart, Bell, Leaf, Flower, Moon, Snowflake, Butterfly, Flame, Note, Cloud, Bat };

// About 1 from its middle to its edge.
Plate PlateOf(Emblem emblem);

struct Badge {
  Emblem Kind;
  float Size;
  bool HasTwoFaces = false;
};

// Of one tint and without a rim, for a third of the triangles.
void AddFlatEmblem(Sculpture& to, const Mat4& at, const Badge& badge, Tint tint, const Influence& bones);
// A character's own sign in a rim of metal.
void AddEmblem(Sculpture& to, const Mat4& at, const Badge& badge, const Influence& bones);

}  // namespace characters
