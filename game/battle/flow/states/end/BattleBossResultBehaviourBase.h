#pragma once
#include "game/battle/flow/states/end/BattleEndBehaviourBase.h"

// Ends a battle against a boss that outlasts it. Whether it fell or not, what was done to it counts.
class BattleBossResultBehaviourBase : public BattleEndBehaviourBase {
protected:
  // The caption after which the result comes.
  engine::Routine PlayResult();

  FIELDS_ON(BattleEndBehaviourBase)
};
