/*
 * Shows the quest background and hides the other at each opening.
 */
#include "game/card/deck/DeckBackgroundScreen.h"

REGISTER(DeckBackgroundScreen);

void DeckBackgroundScreen::OnShow() {
  _questDeckBackGround->SetActive(true);
  _gvgDeckBackGround->SetActive(false);
}
