#pragma once
#include "game/battle/flow/states/BattleStateBase.h"

// Tells the opening its title and its waves.
class BattleStartDirectionBehaviour : public BattleStateBase {
private:
  engine::Routine Execute() override;
  FIELDS_ON(BattleStateBase)
};
