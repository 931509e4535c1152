#include "game/card/storage/CardContainerPopupScreen.h"

#include "game/card/storage/CardContainerPopup.h"

REGISTER(CardContainerPopupScreen);

void CardContainerPopupScreen::OnInitialization() {
  CardContainerPopup = AddCorvaneBehaviour(CardContainerPopup, Transform());
  SetIsReady(true);
  Show();
}
