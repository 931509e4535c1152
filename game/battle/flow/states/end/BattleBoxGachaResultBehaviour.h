#pragma once
#include "game/battle/flow/states/end/BattleBossResultBehaviourBase.h"

// The end of a battle against the boss of a box gacha.
class BattleBoxGachaResultBehaviour : public BattleBossResultBehaviourBase {
private:
  engine::Routine Execute() override;
  FIELDS_ON(BattleBossResultBehaviourBase)
};
