#pragma once
#include "tools/characters/Character.h"
#include "tools/characters/Motion.h"
#include "tools/characters/Sculpture.h"

namespace characters {

// The enemy that is no person: a plump young dragon. Index 0 is its left side.
struct Creature : Skeleton {
  static constexpr const char* Name = "drake";
  static characters::Colors Colors();

  Creature();
  Sculpture Sculpt() const;

  int Hips, Chest, Head, Jaw, TailRoot;
  int Eyes[2], Arms[2], Legs[2];
  std::vector<int> Wings[2], Tail;
};

// By the same names as those of people.
std::vector<Motion> CreatureMotions(const Creature& creature);

}  // namespace characters
