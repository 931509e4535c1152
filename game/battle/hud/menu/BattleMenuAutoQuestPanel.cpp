/*
 * Offers the start of auto quest in the battle menu. A click sets the flag in the shared data and
 * then hides the popup around it. Each show decides anew whether the button or the notice is
 * active.
 */
#include "game/battle/hud/menu/BattleMenuAutoQuestPanel.h"

#include "game/battle/flow/session/BattleWindow.h"
#include "game/battle/hud/bars/BattleFooterScreen.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUp.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(BattleMenuAutoQuestPanel);

void BattleMenuAutoQuestPanel::OnInitialization() {
  _startButton->Initialization();
  _startButton->OnEnabledClickAsObservable().Subscribe(*this, [this] {
    Common::Data().SetIsAutoQuest(true);
    _parentPopup->Hide();
  });
}

void BattleMenuAutoQuestPanel::OnShow() {
  auto window = engine::As<BattleWindow>(RootWindow);
  // Outside a battle window nothing forbids it, so it counts as available.
  bool isAvailable = !window || !window->BattleFooterScreen()->IsDisableAutoQuest();
  _startButton->SetInteractable(isAvailable);
  _startButton->Show();
  _unavailableObject->SetActive(!isAvailable);
}
