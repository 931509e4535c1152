#pragma once
#include "game/battle/flow/states/BattleStateTurnBehaviourBase.h"

// Clears the screen, then leaves for an ending or builds the next wave.
class BattleWaveEndBehaviour : public BattleStateTurnBehaviourBase {
public:
  engine::Link VictoryStateLink;
  engine::Link TeamRaidResultStateLink;
  engine::Link BoxGachaResultStateLink;

  void OnStateBegin() override;
  void OnStateEnd() override;

private:
  engine::Routine Execute() override;
  engine::Routine CreateNextWave();

  FIELDS_ON(BattleStateTurnBehaviourBase, VictoryStateLink, TeamRaidResultStateLink, BoxGachaResultStateLink)
};
