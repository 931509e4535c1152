/*
 * Makes the workshop's popups from their templates and shows the screen that holds them.
 */
#include "game/rune/craft/RuneCraftPopupScreen.h"

#include "game/rune/craft/RuneCraftItemListPopup.h"
#include "game/rune/craft/RuneCraftMainEnhancePopup.h"

REGISTER(RuneCraftPopupScreen);

void RuneCraftPopupScreen::OnInitialization() {
  Make(RuneCraftItemListPopup, RuneCraftMainEnhancePopup);
  Show();
}
