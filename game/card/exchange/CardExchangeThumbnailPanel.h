#pragma once
#include "game/card/grid/CardThumbnailPanelBase.h"

// The grid of the exchange, and the button that counts the picked cards and leads to the confirmation.
class CardExchangeThumbnailPanel : public CardThumbnailPanelBase {
public:
  void OnInitialization() override;
  void OnShow() override;

private:
  void OpenConfirmation();

  engine::Ref<SimpleButton> _exchangeButton;
  engine::Ref<engine::TextGraphic> _exchangeButtonText;
  FIELDS_ON(CardThumbnailPanelBase, _exchangeButton, _exchangeButtonText)
};
