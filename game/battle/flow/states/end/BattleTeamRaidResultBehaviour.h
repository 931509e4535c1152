#pragma once
#include "game/battle/flow/states/end/BattleBossResultBehaviourBase.h"

// The end of a team raid. Others of the team may have beaten the boss meanwhile.
class BattleTeamRaidResultBehaviour : public BattleBossResultBehaviourBase {
private:
  engine::Routine Execute() override;
  bool IsAlreadyCleared() const;
  engine::Routine PlayAlreadyClearedResult();
  FIELDS_ON(BattleBossResultBehaviourBase)
};
