#pragma once
#include "game/battle/flow/states/BattleStateTurnBehaviourBase.h"

// Plays the passives that fire as a wave begins: those with a direction one by one, then all others at once.
class BattleWaveBeginBehaviour : public BattleStateTurnBehaviourBase {
public:
  void OnStateBegin() override;

private:
  engine::Routine Execute() override;
  engine::Routine ExecuteDirectionPassiveSkill(BattleRecords::SkillLog skillLog);

  FIELDS_ON(BattleStateTurnBehaviourBase)
};
