#include "game/battle/hud/menu/BattlePopupScreen.h"

#include "game/battle/hud/menu/BattleMenuPopup.h"

REGISTER(BattlePopupScreen);

void BattlePopupScreen::OnInitialization() {
  AddTaskList({{*this, [this] { BattleMenuPopup = AddComponentUi(BattleMenuPopup, Transform()); }}},
              {*this, [this] { Show(); }});
}
