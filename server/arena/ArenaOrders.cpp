// For tests and development: the arena's orders and its shares of the situations.
#include <algorithm>

#include "game/core/define/Deck.h"
#include "server/arena/ArenaBattle.h"
#include "server/arena/ArenaLadder.h"
#include "server/arena/ArenaRank.h"
#include "server/arena/ArenaWeek.h"
#include "server/arena/Opponents.h"
#include "server/battle/BattleRules.h"
#include "server/core/Call.h"
#include "server/core/ControlOrder.h"
#include "server/core/Situation.h"
#include "server/core/player/Decks.h"

namespace server {
namespace {

// Twelve full stars' worth of 200, which ArenaRank::Of turns into category 1 with 1 star.
constexpr int VeteranArenaScore = 2450;

// Drops the opponent list too, since it was drawn for the old score; the next look draws one near
// the new score.
void SetArenaScore(Call& call, const int& score) {
  Require(score >= 0, "no such score");
  ArenaStanding& standing = call.Edit<ArenaStanding>();
  standing.Score = score;
  standing.BestScore = std::max(standing.BestScore, score);
  call.Edit<ArenaCareer>().Opponents.clear();
}
const ControlOrder arenaScoreOrder("ArenaScore", SetArenaScore);

struct OrderedArenaResult {
  int Row = 1;
  SabbathResultKind Result = SabbathResultKind::Win;
  FIELDS(Row, Result)
};

void SettleOrderedAttacks(Call& call, const std::vector<OrderedArenaResult>& results) {
  for (const OrderedArenaResult& ordered : results) {
    // The row is looked up anew for each result, because an earlier settlement may have changed
    // the list.
    SettleAttack(call, std::to_string(AttackOnRow(call, ordered.Row).OpponentUserId), ordered.Result);
  }
}
const ControlOrder arenaResultsOrder("ArenaResults", SettleOrderedAttacks);

struct OrderedArenaBattle {
  int Row = 1;
  bool IsDemo = false;  // against a copy of the saved defence
  int RivalHp = 0;      // 0: all
  int Seed = 0;         // 0: the player's dice as they are
  FIELDS(Row, IsDemo, RivalHp, Seed)
};

// Opens the battle from its plan instead of through StartArenaBattle, which would take stamina.
// The order matters: the old battle is given up first, the test deck must be saved before the plan
// reads it, and a seed has to be set before anything is rolled for this battle.
void OpenOrderedArenaBattle(Call& call, const OrderedArenaBattle& order) {
  RetireOpenBattle(call, BattleKind::Sabbath);
  if (order.IsDemo) SaveDeck(call, Define::Deck::DefenseTestDeckNumber, DeckOf(call, Define::Deck::DefenseDeckNumber));
  if (order.Seed != 0) call.Dice() = Dice(order.Seed);
  SabbathInitializeSabbathRequest request = AttackOnRow(call, order.Row);
  request.IsDemo = order.IsDemo;
  BattlePlan plan = PlanArenaBattle(call, request);
  // Changes the plan before it is opened. The value goes to each rival of the first wave, and 0
  // keeps their full HP.
  for (Combatant& rival : plan.Waves.front()) rival.StartHp = order.RivalHp;
  OpenBattle(call, std::move(plan));
}
const ControlOrder arenaBattleOrder("ArenaBattle", OpenOrderedArenaBattle);

void EndVeteranWeek(Call& call) {
  // Loses to row 1, then wins against rows 2, 3 and 5, as Win is the default result. The loss
  // comes first, so the week ends on a streak of three.
  SettleOrderedAttacks(call, {{1, SabbathResultKind::Lose}, {2}, {3}, {5}});
  // The place is read after the battles and before the week ends, while the final scores still
  // stand.
  EndArenaWeek(call, ArenaLadder(call).PlaceOf(call.UserId()));
}

const SituationShare arenaShares[] = {
    SituationShare({.Of = "veteran", .Build = [](Call& call) { SetArenaScore(call, VeteranArenaScore); }}),
    SituationShare({.Of = "mid_arena", .Build = [](Call& call) { StartArenaBattle(call, AttackOnRow(call, 1)); }}),
};
const Situation rewardedSituation({.Name = "rewarded", .Base = "veteran", .Build = EndVeteranWeek});

}  // namespace
}  // namespace server
