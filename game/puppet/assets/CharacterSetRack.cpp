/*
 * Builds the name index of a list the first time it is asked for, and answers picks by name from
 * it.
 */
#include "game/puppet/assets/CharacterSetRack.h"

#include "game/core/LogUtility.h"

namespace Corvane::Core3d {

const CharacterSetRack::Roster& CharacterSetRack::RosterOf(const List& list) {
  auto [roster, isNew] = _rosters.try_emplace(&list);
  if (isNew) {
    // Of two entries with the same name the first in the list stays, as try_emplace does not
    // overwrite.
    for (const Entity& entity : list) roster->second.try_emplace(entity->Name, entity);
  }
  return roster->second;
}

CharacterSetRack::Entity CharacterSetRack::PickUp(const List& list, const std::string& key) {
  const Roster& roster = RosterOf(list);
  if (auto found = roster.find(key); found != roster.end()) return found->second;
  if (list.empty()) LogUtility::LogError(Name + " has no character set that could stand for " + key);
  return PickEntry(list, 0);
}

}  // namespace Corvane::Core3d
