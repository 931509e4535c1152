/*
 * Queues the making of the menu popup, with showing the screen as its callback.
 */
#include "game/battle/hud/menu/BattlePopupScreen.h"

#include "game/battle/hud/menu/BattleMenuPopup.h"

REGISTER(BattlePopupScreen);

void BattlePopupScreen::OnInitialization() {
  AddTaskList(Making(BattleMenuPopup), {*this, [this] { Show(); }});
}
