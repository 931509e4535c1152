/*
 * Sets up and shows the exchange's two panels, the card grid and the detail of the selected card,
 * as a pair.
 */
#include "game/card/exchange/CardExchangeScreen.h"

#include "game/card/exchange/CardExchangeDetailPanel.h"
#include "game/card/exchange/CardExchangeThumbnailPanel.h"

REGISTER(CardExchangeScreen);

void CardExchangeScreen::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_cardThumbnailPanel, _cardExchangeDetailPanel});
}

void CardExchangeScreen::OnShow() { ShowUis({_cardThumbnailPanel, _cardExchangeDetailPanel}); }
