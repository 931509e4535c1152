/*
 * Builds the popup from its template before the screen reports ready and shows.
 */
#include "game/card/storage/CardContainerPopupScreen.h"

#include "game/card/storage/CardContainerPopup.h"

REGISTER(CardContainerPopupScreen);

void CardContainerPopupScreen::OnInitialization() {
  Make(CardContainerPopup);
  SetIsReady(true);
  Show();
}
