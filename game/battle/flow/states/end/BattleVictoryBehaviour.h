#pragma once
#include "game/battle/flow/states/end/BattleEndBehaviourBase.h"

// The last wave is won.
class BattleVictoryBehaviour : public BattleEndBehaviourBase {
private:
  engine::Routine Execute() override;
  FIELDS_ON(BattleEndBehaviourBase)
};
