/*
 * Makes the confirmation popup from its template, then shows the screen holding it.
 */
#include "game/card/exchange/CardExchangePopupScreen.h"

#include "game/card/exchange/CardExchangeConfirmPopup.h"

REGISTER(CardExchangePopupScreen);

void CardExchangePopupScreen::OnInitialization() {
  Make(CardExchangeConfirmPopup);
  Show();
}
