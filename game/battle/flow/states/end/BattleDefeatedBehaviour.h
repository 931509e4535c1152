#pragma once
#include "game/battle/flow/states/end/BattleEndBehaviourBase.h"

// The battle is lost or given up.
class BattleDefeatedBehaviour : public BattleEndBehaviourBase {
private:
  engine::Routine Execute() override;
  FIELDS_ON(BattleEndBehaviourBase)
};
