#include "game/rune/craft/RuneCraftPopupScreen.h"

#include "game/rune/craft/RuneCraftItemListPopup.h"
#include "game/rune/craft/RuneCraftMainEnhancePopup.h"

REGISTER(RuneCraftPopupScreen);

void RuneCraftPopupScreen::OnInitialization() {
  RuneCraftItemListPopup = AddCorvaneBehaviour(RuneCraftItemListPopup, Transform());
  RuneCraftMainEnhancePopup = AddCorvaneBehaviour(RuneCraftMainEnhancePopup, Transform());
  Show();
}
