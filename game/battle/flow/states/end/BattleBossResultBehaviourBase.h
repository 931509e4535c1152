#pragma once
#include "game/battle/flow/states/end/BattleEndBehaviourBase.h"

// Ends a battle against a boss that outlasts it. Whether it fell or not, what was done to it counts.
class BattleBossResultBehaviourBase : public BattleEndBehaviourBase {
protected:
  // The caption after which the result comes; the battle is given up first when the server still has it open.
  engine::Routine PlayResult();
  bool IsBossBeaten() const;

  FIELDS_ON(BattleEndBehaviourBase)
};
