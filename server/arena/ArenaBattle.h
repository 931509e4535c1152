#pragma once
#include <optional>

#include "server/battle/BattlePlan.h"
#include "server/core/tables/Thing.h"

namespace server {

// A row of arena/victory_rewards.csv.
struct ArenaVictoryRow {
  int Id = 0;  // the category of the winner's rank
  int Points = 0;

  Thing Reward() const { return Things::Of(ThingKind::ArenaPoint, 1, Points); }
  FIELDS(Id, Points)
};

// For the first wins of a day.
namespace ArenaDailyBonus {
inline constexpr int ScoreTimes = 2;
int LeftToday(Call& call);
}  // namespace ArenaDailyBonus

// More HP and Atk for the attacker.
namespace ArenaStreakBonus {
inline constexpr int FirstWin = 2, LastWin = 10, PercentPerWin = 2;
int Percent(int streak);
}  // namespace ArenaStreakBonus

// Fixes both decks. Refuses an opponent who cannot be fought, and a deck without a main card; takes nothing.
BattlePlan PlanArenaBattle(Call& call, const SabbathInitializeSabbathRequest& request);
// Takes the stamina and opens it. The same start again leaves the open battle as it is.
void StartArenaBattle(Call& call, const SabbathInitializeSabbathRequest& request);
// With deck 1, against that row of the player's list, counted from 1.
SabbathInitializeSabbathRequest AttackOnRow(Call& call, int row);

// Changes both players. A battle that began on an earlier day takes nothing of today's bonus: it says whether that day
// had one left.
SabbathBattleResultResponse SettleAttack(Call& call, const std::string& opponentId, SabbathResultKind result,
                                         std::optional<bool> earlierBonus = {});
// Of a battle that changes nobody.
SabbathBattleResultResponse UnchangedArenaResult(Call& call, const std::string& opponentId);

}  // namespace server
