#pragma once
#include "game/card/filter/FilterPopupBase.h"

// Keeps what the player has chosen, whichever button closes it.
class PassiveSkillCategoryFilterPopup : public FilterPopupBase {
public:
  engine::Ref<ToggleButton> AllSelectButton;
  std::vector<engine::Ref<ToggleButton>> CategoryButtons;

  void OnInitialization() override;
  void Cancel() override;

  FIELDS_ON(FilterPopupBase, AllSelectButton, CategoryButtons)
};
