#pragma once
#include "game/card/filter/CardFilterBase.h"
#include "game/card/filter/CardFilterPopup.h"

// The button above a grid that opens the filter popup, and the filter that applies its choices.
class CardFilter : public CardFilterBase {
public:
  using CardFilterBase::Execute;
  void OnInitialization() override;
  // Puts back the conditions of its mode.
  void OnShow() override;

  // The popup's two conditions of the catalog count here too.
  CardCellDataList Execute(const CardCellDataList& data) override;
  void SetOtherFilters(const std::vector<CardFilterPopup::OtherComponentKind>& kinds) {
    _popup->ActivateOtherToggles(kinds);
  }

protected:
  Condition CurrentCondition() const override { return _popup->CurrentCondition(); }

private:
  engine::Ref<CardFilterPopup> _popupPrefab, _popup;
  engine::Ref<SimpleButton> _openPopupButton;
  bool _isCatalogMode = false;
  FIELDS_ON(CardFilterBase, _popupPrefab, _openPopupButton, _isCatalogMode)
};
