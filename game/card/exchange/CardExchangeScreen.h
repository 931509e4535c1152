/*
 * Declares the main screen of the exchange, which passes initialisation and showing on to its
 * thumbnail and detail panels.
 */
#pragma once
#include "game/framework/window/ScreenBase.h"

class CardExchangeDetailPanel;
class CardExchangeThumbnailPanel;

class CardExchangeScreen : public ScreenBase {
public:
  void OnInitialization() override;
  void OnShow() override;

private:
  engine::Ref<CardExchangeThumbnailPanel> _cardThumbnailPanel;
  engine::Ref<CardExchangeDetailPanel> _cardExchangeDetailPanel;
  FIELDS_ON(ScreenBase, _cardThumbnailPanel, _cardExchangeDetailPanel)
};
