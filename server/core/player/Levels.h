#pragma once
#include <vector>

#include "server/core/Hook.h"
#include "server/core/tables/CardRow.h"
#include "server/core/tables/Thing.h"

// The player's level, and the bond with each character. Experience beyond the top is lost, below 0 refused.
namespace server {

inline constexpr LevelCurve PlayerLevels{10}, BondLevels{20};
inline constexpr int TopPlayerLevel = 200, TopBondLevel = 10;

int ExperienceOf(Call& call);
int LevelOf(Call& call);
// Each new level raises the limit of stamina and adds a full bar. The record is that of a battle's result.
Rec<BattleUserLvUpResponse> AddExperience(Call& call, int experience);

int BondExperienceOf(Call& call, CharacterKind character);
int BondLevelOf(Call& call, CharacterKind character);
// What reaching that level gives.
std::vector<Thing> BondRewards(const Catalogue& catalogue, CharacterKind character, int level);
// Grants the rewards of each new level, and the record lists them.
Rec<BattleKizunaLvUpResponse> AddBondExperience(Call& call, CharacterKind character, int experience);

// For each level that a bond reaches, after its rewards.
using OnBondLevel = Hook<struct BondLevelTag, CharacterKind, int>;

}  // namespace server
