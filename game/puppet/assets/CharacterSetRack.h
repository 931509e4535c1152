/*
 * Gives access to three lists of character sets, either by name or by position. Picks by name go
 * through a roster, a map from name to entry that is built on demand and kept; picks by position
 * read the list directly. The rosters are derived from the loaded data, so they have to go
 * whenever that data changes.
 */
#pragma once
#include "game/puppet/assets/CharacterSetData.h"
#include "game/puppet/assets/PresetRack.h"

namespace Corvane::Core3d {

// A pick by an unknown name gives the first of its list, one by index the nearest.
class CharacterSetRack : public PresetRack<CharacterSetData> {
public:
  static constexpr const char* RackName = "CharacterSetRack";
  using Entity = engine::Rec<CharacterSetData::Entity>;
  using List = PresetList<CharacterSetData::Entity>;
  using Roster = std::map<std::string, Entity>;

  CharacterSetRack() : PresetRack(RackName, "charactersetdata", "CharacterSet.json") {}

  const List& MagicalGirls() const { return Data().MagicalGirls; }
  const List& HumanoidEnemies() const { return Data().HumanoidEnemies; }
  const List& UniqueEnemies() const { return Data().UniqueEnemies; }
  const Roster& MagicalGirlsRoster() { return RosterOf(MagicalGirls()); }
  const Roster& HumanoidEnemyRoster() { return RosterOf(HumanoidEnemies()); }
  const Roster& UniqueEnemyRoster() { return RosterOf(UniqueEnemies()); }

  Entity PickUpMagicalGirl(const std::string& key) { return PickUp(MagicalGirls(), key); }
  Entity PickUpHumanoidEnemy(const std::string& key) { return PickUp(HumanoidEnemies(), key); }
  Entity PickUpUniqueEnemy(const std::string& key) { return PickUp(UniqueEnemies(), key); }
  Entity PickUpMagicalGirl(int id) const { return PickEntry(MagicalGirls(), id); }
  Entity PickUpHumanoidEnemy(int id) const { return PickEntry(HumanoidEnemies(), id); }
  Entity PickUpUniqueEnemy(int id) const { return PickEntry(UniqueEnemies(), id); }

  // Rosters hold entries of the old lists, and RosterOf does not rebuild one it already has, so
  // without this names would go on finding old entries.
  void ClearPresetIndex() override { _rosters.clear(); }

private:
  const Roster& RosterOf(const List& list);
  Entity PickUp(const List& list, const std::string& key);

  // Keyed by the address of the list, not its content.
  std::map<const List*, Roster> _rosters;
};

}  // namespace Corvane::Core3d
