#pragma once
#include "game/card/filter/CardFilterBase.h"

// A button that opens a choice of characters and says how many are chosen.
class CharacterFilter : public CardFilterBase {
public:
  void OnInitialization() override;

protected:
  Condition CurrentCondition() const override;

private:
  void ShowCount();

  engine::Ref<CharacterFilterPopup> _popupPrefab, _popup;
  engine::Ref<SimpleButton> _openPopupButton;
  engine::Ref<engine::TextGraphic> _defaultText, _filteringText;
  FIELDS_ON(CardFilterBase, _popupPrefab, _openPopupButton, _defaultText, _filteringText)
};
