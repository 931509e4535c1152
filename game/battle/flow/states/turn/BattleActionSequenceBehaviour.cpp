/*
 * Moves the battle to its next logged turn before the base class begins the state, then either
 * goes to victory or gives the acting unit the action gauge recorded for that turn.
 */
#include "game/battle/flow/states/turn/BattleActionSequenceBehaviour.h"

#include "game/battle/flow/data/BattleQuery.h"

REGISTER(BattleActionSequenceBehaviour);

void BattleActionSequenceBehaviour::OnStateBegin() {
  TakeNextTurn();
  BattleStateTurnBehaviourBase::OnStateBegin();
}

engine::Routine BattleActionSequenceBehaviour::Execute() {
  BattleRecords::TurnLog turn = Query()->CurrentTurnLog;
  // Has to precede the pawn check, because a won battle with no turn left would otherwise end in
  // Fail.
  if (!turn.Has() && Query()->BattleStateKind() == Define::Battle::BattleStateKind::Victory) {
    co_return StateTransition(StateName::Victory);
  }
  if (!CurrentPawn) Fail("行動できるユニットが存在しません.");
  Query()->GetUnitParameter(CurrentPawn->UnitId)->ActionGauge.Set(turn->BeforeActionGauge);
  NextState();
}
