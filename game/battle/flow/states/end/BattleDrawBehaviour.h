#pragma once
#include "game/battle/flow/states/end/BattleEndBehaviourBase.h"

// The player has ended an arena battle as a draw.
class BattleDrawBehaviour : public BattleEndBehaviourBase {
private:
  engine::Routine Execute() override;
  FIELDS_ON(BattleEndBehaviourBase)
};
