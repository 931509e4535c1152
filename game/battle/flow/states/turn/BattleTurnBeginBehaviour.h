#pragma once
#include "game/battle/flow/states/BattleStateTurnBehaviourBase.h"

// Plays what happens before a unit acts: passives, poison, regeneration.
class BattleTurnBeginBehaviour : public BattleStateTurnBehaviourBase {
public:
  engine::Link SkillSelectStateLink;

private:
  engine::Routine Execute() override;
  // Gives the seconds that its numbers need.
  float ExecutePassiveAndEffectLogs(const BattleRecords::StepLog& step);

  FIELDS_ON(BattleStateTurnBehaviourBase, SkillSelectStateLink)
};
