#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/ControllerBase.h"

// What follows a level up or a skill level up that the server has confirmed.
class CardEnhancementController : public ControllerBase {
public:
  // The animation, unlocked stories, rewards, then new lists. `resultCard` is the popup's estimate. Nothing for a card
  // that has left the list meanwhile.
  engine::Routine ExecuteLevelupSequence(CardRecord resultCard, ItemRecords rewardList);
  engine::Routine ExecuteSkillLevelupSequence(CardRecord resultCard, SkillRecord resultSkill);

private:
  void RefreshCardDataAndUi(const CardRecord& resultCard);
  FIELDS_ON(ControllerBase)
};
