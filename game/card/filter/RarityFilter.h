#pragma once
#include "game/card/filter/CardFilterBase.h"

// A row of toggles, any of which a layout may leave out.
class RarityFilter : public CardFilterBase {
public:
  engine::Ref<ToggleButton> NToggle, RToggle, SrToggle, UrToggle;

  void OnInitialization() override;
  void OnShow() override;

protected:
  Condition CurrentCondition() const override;

  FIELDS_ON(CardFilterBase, NToggle, RToggle, SrToggle, UrToggle)
};
