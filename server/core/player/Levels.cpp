/*
 * Keeps the experience of the player and of each bond, and turns a gain into new levels with their
 * rewards. Only experience is stored; a level is computed from it by a LevelCurve whenever it is
 * asked for. Both ways of adding go through Raise, which fills the before and after figures of the
 * result, and the caller then pays for the levels between the two.
 */
#include "server/core/player/Levels.h"

#include "game/net/records/Battle.h"
#include "server/core/Call.h"
#include "server/core/player/Counters.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Players.h"
#include "server/core/player/Stamina.h"
#include "server/core/tables/CharacterRow.h"

namespace server {

namespace {

struct Experiences {
  int Player = 0;
  std::map<std::string, int> Bonds;  // by the character's name
  FIELDS(Player, Bonds)
};

// A row applies to every character alike, so Check asks the catalogue for the thing of each one.
// Level 1 is refused because a bond begins there and never rises to it.
struct BondRewardRow {
  int Level = 0;
  std::string Kind;  // of a thing whose id is the character
  int Amount = 1;

  Thing For(CharacterKind character) const { return Things::Of(Kind.c_str(), character, Amount); }
  void Check(const Catalogue& catalogue) const {
    Require(Level > 1 && Level <= TopBondLevel, "no bond reaches that level");
    for (const CharacterRow& character : catalogue.All<CharacterRow>()) RequireKnown(catalogue, For(character.Id));
  }
  FIELDS(Level, Kind, Amount)
};
const Table<BondRewardRow> bondRewardTable("core/bond_rewards");

// Raises the experience, and writes that into either record of a result.
template <class Record>
void Raise(int& experience, int gain, LevelCurve curve, int topLevel, Record& record) {
  // Stands before the first write, so a negative gain changes neither the experience nor the
  // record.
  Require(gain >= 0, "no such amount");
  record.MaxLv = topLevel;
  record.BeforeLv = curve.LevelAt(experience);
  record.BeforeExpPercent = curve.ShareAt(experience);
  // Limits the gain to what is missing to the top level, so even INT_MAX cannot overflow: from 0
  // it gives exactly StartOf(topLevel), and at the top it adds 0.
  experience += std::min(gain, curve.StartOf(topLevel) - experience);
  record.AfterLv = curve.LevelAt(experience);
  record.AfterExpPercent = curve.ShareAt(experience);
}

}  // namespace

int ExperienceOf(Call& call) { return call.Mine<Experiences>().Player; }
int LevelOf(Call& call) { return PlayerLevels.LevelAt(ExperienceOf(call)); }

Rec<BattleUserLvUpResponse> AddExperience(Call& call, int experience) {
  BattleUserLvUpResponse record{.UserName = call.Mine<Account>().Name, .IconAssetName = UserIconOf(call)};
  AddStamina(call, StaminaKind::Quest, 0);  // what has come back so far did so under the old limit
  int oldLimit = StaminaOf(call, StaminaKind::Quest).Max;
  Raise(call.Edit<Experiences>().Player, experience, PlayerLevels, TopPlayerLevel, record);
  int levels = record.AfterLv - record.BeforeLv, limit = StaminaOf(call, StaminaKind::Quest).Max;
  record.IncreaseQuestMaxStamina = limit - oldLimit;
  // Pays each new level with a full bar of the new limit: from level 1 to 3 the limit goes from
  // 100 to 102, and 2 * 102 is added.
  AddStamina(call, StaminaKind::Quest, levels * limit);
  Count(call, Counter::Level, levels);
  return Rec<BattleUserLvUpResponse>::New(std::move(record));
}

int BondExperienceOf(Call& call, CharacterKind character) {
  auto& bonds = call.Mine<Experiences>().Bonds;
  auto found = bonds.find(engine::NameOf(character));
  // A character without an entry has gained nothing yet, which is level 1.
  return found == bonds.end() ? 0 : found->second;
}

int BondLevelOf(Call& call, CharacterKind character) { return BondLevels.LevelAt(BondExperienceOf(call, character)); }

std::vector<Thing> BondRewards(const Catalogue& catalogue, CharacterKind character, int level) {
  std::vector<Thing> rewards;
  for (const BondRewardRow& row : catalogue.All<BondRewardRow>()) {
    if (row.Level == level) rewards.push_back(row.For(character));
  }
  return rewards;
}

Rec<BattleKizunaLvUpResponse> AddBondExperience(Call& call, CharacterKind character, int experience) {
  const CharacterRow& row = call.Catalogue.Get<CharacterRow>(character);
  BattleKizunaLvUpResponse record{.CharacterThumbnailAssetName = row.FaceAssetName(), .CharacterName = row.Name};
  Raise(call.Edit<Experiences>().Bonds[engine::NameOf(character)], experience, BondLevels, TopBondLevel, record);
  // Begins above the old level, so no reward is paid twice: a rise from 1 to 4 pays for 2, 3 and
  // 4, and a gain within one level pays nothing.
  for (int level = record.BeforeLv + 1; level <= record.AfterLv; level++) {
    for (const Thing& reward : BondRewards(call.Catalogue, character, level)) {
      // A newcomer already has one icon, and the result tells only what is gained.
      bool isOwnedAlready = call.Catalogue.Get<ThingRow>(reward.Key()).Limit == 1 && Owned(call, reward) > 0;
      if (!isOwnedAlready) record.RewardList.push_back(Grant(call, reward));
    }
    OnBondLevel::Run(call, character, level);
  }
  return Rec<BattleKizunaLvUpResponse>::New(std::move(record));
}

}  // namespace server
