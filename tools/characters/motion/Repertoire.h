#pragma once
#include "tools/characters/cast/Person.h"
#include "tools/characters/motion/Motion.h"
#include "tools/characters/motion/MotionNames.h"

namespace characters {

class Creature;

// The motions of one owner.
struct Repertoire {
  std::string Owner;
  const Skeleton* Bones;
  std::vector<Motion> Motions;
  const Repertoire* Shared = nullptr;  // has what this one lacks

  // "ch01@arts_o". Throws when neither has it.
  std::string Clip(const std::string& motion) const;
  const Motion& Find(const std::string& motion) const;
};

// The imps have one for all.
const Repertoire& RepertoireOf(const Person& person);
const Repertoire& RepertoireOf(const Creature& creature);
const Repertoire& SharedRepertoire();
const std::vector<Repertoire>& Repertoires();

}  // namespace characters
