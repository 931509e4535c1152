/*
 * Shows the passive skills in the log of the wave's first step, then brings the units to the state
 * recorded for the turn. Skills with a direction are played in log order, each awaited with a rest
 * after it, while the others are collected and shown together. The final redraw waits until the
 * HUD numbers are through.
 */
#include "game/battle/flow/states/start/BattleWaveBeginBehaviour.h"

#include "game/battle/direction/BattleTimelinePlayer.h"
#include "game/battle/direction/skill/TimelineController.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/hud/numbers/BattleHudController.h"

REGISTER(BattleWaveBeginBehaviour);

namespace {

// Seconds after each passive with a direction, and after all the others.
constexpr float DirectedPassiveRest = 3.3f;
constexpr float UndirectedPassivesRest = 1;

}  // namespace

void BattleWaveBeginBehaviour::OnStateBegin() {
  // Comes before the base begins, so that the turn is in place when Execute looks at TurnStepLog.
  TakeNextTurn();
  BattleStateTurnBehaviourBase::OnStateBegin();
}

engine::Routine BattleWaveBeginBehaviour::Execute() {
  if (!TurnStepLog.Has()) co_return NextState();
  std::vector<BattleRecords::SkillLog> undirected;
  for (auto& skillLog : TurnStepLog->SkillLogs) {
    // A skill whose unit has no pawn cannot be directed, so it joins the others and its effects
    // are still shown.
    if (DirectionOf(skillLog).Has() && Query()->GetPawnData(skillLog->UnitId)) {
      co_await ExecuteDirectionPassiveSkill(skillLog);
      co_await Delay(DirectedPassiveRest);
    } else {
      undirected.push_back(skillLog);
    }
  }
  BattleHudController()->PlayEffectHud(EffectLogsOf(undirected));
  // This rest is taken even if nothing was collected. Two directed skills therefore cost 2 × 3.3 +
  // 1 = 7.6 seconds on top of their directions.
  co_await Delay(UndirectedPassivesRest);
  co_await WaitForAllHudProcess();  // a number that came later would put an older state back
  for (auto& unit : Query()->CurrentTurnLog->Units) ShowUnit(unit);
  NextState();
}

engine::Routine BattleWaveBeginBehaviour::ExecuteDirectionPassiveSkill(BattleRecords::SkillLog skillLog) {
  BattleRecords::EffectLogs logs = EffectLogsOf(skillLog);
  // Taken before the timeline starts, so that its end cannot be missed.
  engine::Stream<bool> finished = Expect(TimelineController()->OnFinishedAsObserverable());
  engine::Subscription hits =
      OnTimelineEvent(Define::Timeline::EventState::Hit, [this, logs] { ExecuteEffectLogs(logs); });
  BattleTimelinePlayer()->ExecuteDirectionPassiveSkill(Query()->GetPawnData(skillLog->UnitId),
                                                       Query()->GetSkillMasterData(skillLog->SkillId),
                                                       DirectionOf(skillLog), TargetIdsOf(logs));
  co_await finished;
  // Ends the hit subscription with its own skill; otherwise the next skill's hits would run these
  // logs again.
  hits.Dispose();
}
