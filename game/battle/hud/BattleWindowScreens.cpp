/*
 * Defines the window's getters for five of its screens, each a GetScreen lookup by type. A getter
 * bears the same name as the class it returns, so within its body the leading :: is needed to
 * reach the class instead of the method.
 */
#include "game/battle/flow/session/BattleWindow.h"
#include "game/battle/hud/bars/BattleFooterScreen.h"
#include "game/battle/hud/bars/BattleHeaderScreen.h"
#include "game/battle/hud/bars/BattleOverScreen.h"
#include "game/battle/hud/menu/BattlePopupScreen.h"
#include "game/battle/hud/select/BattleSkillSelectScreen.h"

engine::Ref<BattleHeaderScreen> BattleWindow::BattleHeaderScreen() { return GetScreen<::BattleHeaderScreen>(); }

engine::Ref<BattleFooterScreen> BattleWindow::BattleFooterScreen() { return GetScreen<::BattleFooterScreen>(); }

engine::Ref<BattleSkillSelectScreen> BattleWindow::BattleSkillSelectScreen() {
  return GetScreen<::BattleSkillSelectScreen>();
}

engine::Ref<BattlePopupScreen> BattleWindow::BattlePopupScreen() { return GetScreen<::BattlePopupScreen>(); }

engine::Ref<BattleOverScreen> BattleWindow::BattleOverScreen() { return GetScreen<::BattleOverScreen>(); }
