/*
 * Plays the three opening steps of a turn and then hands over to the acting unit. Passives without
 * a direction of their own add waiting time, after which status effects react and recast turns are
 * refreshed. Allies go to skill selection, rivals straight to the next state.
 */
#include "game/battle/flow/states/turn/BattleTurnBeginBehaviour.h"

#include "game/battle/flow/data/BattleQuery.h"

REGISTER(BattleTurnBeginBehaviour);

namespace {

// Seconds.
constexpr float UndirectedPassiveTime = 1;
constexpr float AllyHandOverTime = 0.1f;
constexpr float RivalHandOverTime = 0.3f;

}  // namespace

engine::Routine BattleTurnBeginBehaviour::Execute() {
  using enum TurnStepKind;
  BattleRecords::Units units = Query()->CurrentTurnLog->Units;
  // A turn without any steps has no effects to show, so the units are brought up to date directly.
  if (Query()->GetTurnStepLogCount() == 0) {
    for (auto& unit : units) ShowUnit(unit);
  }
  float passiveTime = 0;
  for (TurnStepKind kind : {TurnBegin1, TurnBegin2, TurnBegin3}) {
    // Times add up across steps: undirected passives in two of the three give a wait of 2 seconds.
    passiveTime += ExecutePassiveAndEffectLogs(Query()->GetTurnStepLog(kind));
  }
  if (passiveTime > 0) co_await Delay(passiveTime);

  ReactionStatusEffects(TurnBegin1);
  for (auto& unit : units) UpdateRecastTurn(unit);
  co_await DelayAtNormalSpeed(CurrentPawn->IsAlly() ? AllyHandOverTime : RivalHandOverTime);
  co_await WaitForBreakProcess();
  CurrentPawn->IsAlly() ? StateTransition(SkillSelectStateLink) : NextState();
}

float BattleTurnBeginBehaviour::ExecutePassiveAndEffectLogs(const BattleRecords::StepLog& step) {
  bool hasUndirected = false;
  for (auto& skillLog : step->SkillLogs) {
    BattleRecords::EffectLogs logs = EffectLogsOf(skillLog);
    // Several undirected passives within one step share a single second.
    hasUndirected |=
        Query()->GetSkillMasterData(skillLog->SkillId).Has() && !logs.empty() && !DirectionOf(skillLog).Has();
    ExecuteEffectLogs(logs);
  }
  return hasUndirected ? UndirectedPassiveTime : 0;
}
