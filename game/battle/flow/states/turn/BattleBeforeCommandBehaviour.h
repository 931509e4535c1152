#pragma once
#include "game/battle/flow/states/BattleStateTurnBehaviourBase.h"

// Announces the skill, with a close-up before a critical hit.
class BattleBeforeCommandBehaviour : public BattleStateTurnBehaviourBase {
public:
  void OnStateBegin() override;

private:
  engine::Routine Execute() override;
  bool IsAvailablePickupCamera() const;
  bool PutsOnDebuff(const BattleRecords::EffectLogs& logs) const;
  // Speaks at its end.
  engine::Stream<bool> PlaySpecialPick(const engine::Ref<BattlePuppet>& puppet,
                                       const BattleRecords::SkillMaster& skill);

  FIELDS_ON(BattleStateTurnBehaviourBase)
};
