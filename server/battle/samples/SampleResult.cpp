/*
 * Builds the answer to a finished sample battle according to its kind. An arena battle gets its
 * own part and returns early; the others get a list of rewards, and solo raids and events one more
 * part each. Damage, victory and fallen rivals come from the real outcome, while rewards and
 * starting points are fixed.
 */
#include "game/net/records/Profiles.h"
#include "game/net/records/Quests.h"
#include "server/arena/ArenaBattle.h"
#include "server/battle/samples/SampleBattle.h"
#include "server/core/Call.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Levels.h"
#include "server/core/player/Players.h"

namespace server {

namespace {

constexpr int SamplePoints = 1200;

// Adds nothing.
Rec<BattleUserLvUpResponse> UnchangedLevel(Call& call) { return AddExperience(call, 0); }

SoloRaidBattleResultResponse SampleSoloRaidResult(Call& call, const BattleOutcome& outcome) {
  // The bells are a tenth of the damage, rounded down: 1234 gives 123.
  SoloRaidBattleResultResponse result{
      .TotalDamage = outcome.TotalDamage,
      .TotalDamageReward = Describe(call.Catalogue, Things::Bells(outcome.TotalDamage / 10)),
      .HasBeatedBoss = outcome.IsWon()};
  for (int level : {10, 30, 50, 70}) result.SlotReleaseBossLevelList.emplace_back().Edit().BossLevel = level;
  return result;
}

std::vector<Thing> SampleRewards(QuestKind kind, const BattleOutcome& outcome) {
  // Stands before the test for victory, so a lost solo raid still lists its book, while other
  // losses list nothing.
  if (kind == QuestKind::SoloRaid) return {Things::Of(ThingKind::Book, 1)};
  if (!outcome.IsWon()) return {};
  return {Things::Bells(350), Things::Of(ThingKind::Sweet, 1, 2), Things::Of(ThingKind::Book, 1)};
}

}  // namespace

BattleResultResponse SampleResult(Call& call, const BattlePlan& plan, const BattleOutcome& outcome) {
  BattleResultResponse result{.UserLvUp = UnchangedLevel(call)};
  if (plan.Kind == BattleKind::Sabbath) {
    // Needs plan.Arena, which AddOpponent fills in together with this kind.
    result.SabbathBattleResult.Edit() = UnchangedArenaResult(call, plan.Arena->TargetUserProfile->UserId);
    return result;
  }
  QuestKind kind = plan.Stage.QuestKind;
  // A loss sends this part too, with an empty list unless it was a solo raid.
  result.QuestBattleResult.Edit().VictoryRewardList = Describe(call.Catalogue, SampleRewards(kind, outcome));
  if (kind == QuestKind::SoloRaid) result.SoloRaidBattleResult.Edit() = SampleSoloRaidResult(call, outcome);
  if (kind == QuestKind::NymphEvent) {
    // Counts the points of the rivals that fell without asking for a victory, so a lost battle can
    // still earn some.
    result.NymphEventBattleResult.Edit() = {.InitialEventPoint = SamplePoints,
                                            .GetEventPoint = EventPointsOf(plan, outcome.FallenRivals),
                                            .InPeriod = true};
  }
  return result;
}

}  // namespace server
