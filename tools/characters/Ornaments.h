#pragma once
#include "tools/characters/Character.h"
#include "tools/characters/Hair.h"
#include "tools/characters/Sculpture.h"

namespace characters {

struct Bow {
  float Size = 0.1f;
  float Tail = 1;             // length; 0 = none
  float Droop = 0;            // degrees by which the loops hang
  float Lean = 0;             // how far the tails stand out
  std::vector<int> Tails[2];  // bones of the tails; empty: those of the bow
};

void AddBow(Sculpture& to, const Mat4& at, const Bow& bow, const Influence& bones);
// A round wire in the x-y plane.
void AddHoop(Sculpture& to, const Mat4& at, Vec2 radii, float thickness, Tint tint, const Influence& bones);
// Its hand holds it at the origin.
void MakeWand(Sculpture& wand, Emblem emblem);
// What is worn in the hair; counts from the middle of the head. In HeadDress.cpp.
void MakeHeadDress(Sculpture& to, const Character& character, const HairModel& hair);

}  // namespace characters
