#include "game/card/exchange/CardExchangePopupScreen.h"

#include "game/card/exchange/CardExchangeConfirmPopup.h"

REGISTER(CardExchangePopupScreen);

void CardExchangePopupScreen::OnInitialization() {
  CardExchangeConfirmPopup = AddCorvaneBehaviour(CardExchangeConfirmPopup, Transform());
  Show();
}
