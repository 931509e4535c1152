#pragma once
#include "game/battle/flow/states/BattleStateTurnBehaviourBase.h"

// Plays what follows a skill, then the counters one after another.
class BattleAfterCommandBehaviour : public BattleStateTurnBehaviourBase {
public:
  void OnStateBegin() override;

private:
  engine::Routine Execute() override;
  engine::Routine PlayDamagingCounter(BattleRecords::SkillLog counter, BattlePawn counterPawn);
  engine::Routine WaitForRevive(BattlePawns pawns);

  FIELDS_ON(BattleStateTurnBehaviourBase)
};
