#pragma once
#include "tools/characters/shaping/Sculpture.h"

namespace characters {

struct Bow {
  float Size = 0.1f;
  float Tail = 1;             // length; 0 = none
  float Droop = 0;            // degrees by which the loops hang
  float Lean = 0;             // how far the tails stand out
  std::vector<int> Tails[2];  // bones of the tails; empty: those of the bow
};

void AddBow(Sculpture& to, const Mat4& at, const Bow& bow, const Influence& bones);
// A paper lantern that hangs from the origin, about 1 high.
void AddLantern(Sculpture& to, const Mat4& at, const Influence& bones);
// Five petals around a heart of gold, looking along z; about 1 from its middle to its edge.
void AddBlossom(Sculpture& to, const Mat4& at, Tint tint, const Influence& bones);
// Spreads to the left from the origin, about 1 long. `side` -1 gives the right one.
void AddFeatherWing(Sculpture& to, const Mat4& at, float side, int feathers, const Influence& bones);
// A round wire in the x-y plane.
void AddHoop(Sculpture& to, const Mat4& at, Vec2 radii, float thickness, Tint tint, const Influence& bones);

}  // namespace characters
