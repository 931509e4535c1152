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
  virtual void PlayArousal(const CardRecord& resultCard) = 0;
};
