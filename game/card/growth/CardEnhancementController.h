#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/ControllerBase.h"

// What follows a level up or a skill level up that the server has confirmed.
class CardEnhancementController : public ControllerBase {
public:
  // The animation, unlocked stories, rewards, then new lists.
  void ExecuteLevelupSequence(const CardRecord& resultCard, const ItemRecords& rewardList);
  void ExecuteSkillLevelupSequence(const CardRecord& resultCard, const SkillRecord& resultSkill);

private:
  engine::Routine PlayLevelUp(CardRecord resultCard, ItemRecords rewardList);
  engine::Routine PlaySkillLevelUp(CardRecord resultCard, SkillRecord resultSkill);
  void RefreshCardDataAndUi(const CardRecord& resultCard);
  FIELDS_ON(ControllerBase)
};
