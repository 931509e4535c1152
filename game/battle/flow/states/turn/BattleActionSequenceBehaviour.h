#pragma once
#include "game/battle/flow/states/BattleStateTurnBehaviourBase.h"

// Makes the next turn of the log the current one.
class BattleActionSequenceBehaviour : public BattleStateTurnBehaviourBase {
public:
  void OnStateBegin() override;

private:
  engine::Routine Execute() override;
  FIELDS_ON(BattleStateTurnBehaviourBase)
};
