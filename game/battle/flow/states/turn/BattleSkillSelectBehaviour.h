#pragma once
#include "game/battle/flow/states/BattleStateTurnBehaviourBase.h"

// Lets the player or the server choose an ally's skill. The answer is a new log that begins with her turn.
class BattleSkillSelectBehaviour : public BattleStateTurnBehaviourBase {
public:
  void OnStateEnd() override;

private:
  engine::Routine Execute() override;
  engine::Routine LetPlayerChoose();
  engine::Routine SendChooseSkill();
  int TargetToSend() const;
  void PlaySkillSelectVoice();

  FIELDS_ON(BattleStateTurnBehaviourBase)
};
