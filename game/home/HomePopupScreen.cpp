#include "game/home/HomePopupScreen.h"

#include "game/data/HomeMenuPopup.h"
#include "game/home/selection/HomeCharacterSelectionPopup.h"

REGISTER(HomePopupScreen);

void HomePopupScreen::OnInitialization() {
  HomeMenuPopup = AddCorvaneBehaviour(HomeMenuPopup, Transform());
  HomeCharacterSelectionPopup = AddCorvaneBehaviour(HomeCharacterSelectionPopup, Transform());
}
