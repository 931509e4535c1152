#pragma once
#include "game/card/fwd.h"

// The role of the window in which cards are raised.
class ICardGrowthWindow {
public:
  virtual ~ICardGrowthWindow() = default;

  virtual void OpenLevelUp(const CardRecord& card) = 0;
  virtual void OpenSkillLevelUp(const CardRecord& card) = 0;
  virtual void OpenArousal(const CardRecord& card) = 0;

  // Once the server has agreed.
  virtual void PlayLevelUp(const CardRecord& resultCard, const ItemRecords& rewardList) = 0;
  virtual void PlaySkillLevelUp(const CardRecord& resultCard, const SkillRecord& resultSkill) = 0;
  virtual void PlayArousal(const CardRecord& resultCard) = 0;
};
