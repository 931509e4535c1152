/*
 * Turns the popup templates of the layout into copies before they are asked for.
 */
#include "game/home/HomePopupScreen.h"

#include "game/data/HomeMenuPopup.h"
#include "game/home/selection/HomeCharacterSelectionPopup.h"

REGISTER(HomePopupScreen);

void HomePopupScreen::OnInitialization() { Make(HomeMenuPopup, HomeCharacterSelectionPopup); }
