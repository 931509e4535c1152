/*
 * Builds the table of owners and their motions once, on first use, and answers for a motion with
 * whoever has it. The first entry is shared by the people; theirs point to it for what they lack,
 * while creatures stand alone.
 */
#include "tools/characters/motion/Repertoire.h"

#include <stdexcept>

#include "tools/characters/creatures/Creature.h"
#include "tools/characters/motion/BodyMotions.h"

namespace characters {

namespace {

constexpr const char* OwnerOfImps = "en01";

std::string OwnerOf(const Person& person) { return person.IsImp() ? OwnerOfImps : "ch" + person.Number(); }

std::vector<Motion> Joined(std::vector<Motion> first, const std::vector<Motion>& second) {
  first.insert(first.end(), second.begin(), second.end());
  return first;
}

// The owner has to be in the table.
const Repertoire& OwnedBy(const std::string& owner) {
  return *std::ranges::find(Repertoires(), owner, &Repertoire::Owner);
}

// Own motions come first, then those of the shared repertoire: a person without a walk_l of their
// own gets ch@walk_l. The end of the chain throws.
const Repertoire& HolderOf(const Repertoire& repertoire, const std::string& motion) {
  if (std::ranges::count(repertoire.Motions, motion, &Motion::Name) > 0) return repertoire;
  if (!repertoire.Shared) throw std::runtime_error(repertoire.Owner + " has no motion " + motion);
  return HolderOf(*repertoire.Shared, motion);
}

}  // namespace

std::string Repertoire::Clip(const std::string& motion) const { return HolderOf(*this, motion).Owner + "@" + motion; }

const Motion& Repertoire::Find(const std::string& motion) const {
  return *std::ranges::find(HolderOf(*this, motion).Motions, motion, &Motion::Name);
}

const Repertoire& RepertoireOf(const Person& person) { return OwnedBy(OwnerOf(person)); }
const Repertoire& RepertoireOf(const Creature& creature) { return OwnedBy(creature.About.Owner); }
const Repertoire& SharedRepertoire() { return Repertoires().front(); }

const std::vector<Repertoire>& Repertoires() {
  static const std::vector<Repertoire> repertoires = [] {
    std::vector<Repertoire> all{{"ch", &SkeletonOfBodies(), Joined(TalkMotions(), TroubleMotions())}};
    for (const Person& person : Cast()) {
      // The imps share an owner, so just one of them adds an entry.
      if (person.IsImp() && person.Name != OwnerOfImps) continue;
      all.push_back({OwnerOf(person), &SkeletonOfBodies(),
                     Joined(FightMotions(person), person.IsImp() ? std::vector<Motion>() : ShowMotions(person))});
    }
    const size_t people = all.size();
    for (const Creature* creature : Creatures()) all.push_back({creature->About.Owner, creature, creature->Motions()});
    // Done after the last push_back, because a growing vector moves its elements and would leave
    // these pointers behind. Returning the vector keeps them in place.
    for (size_t i = 1; i < people; i++) all[i].Shared = &all.front();
    return all;
  }();
  return repertoires;
}

}  // namespace characters
