/*
 * Holds the button that leaves the battle: a click force-hides the popup around it and hands it
 * the step that leaves for home.
 */
#include "game/battle/hud/menu/BattleMenuHomePanel.h"

#include "game/battle/flow/session/BattleWindow.h"
#include "game/framework/popup/PopUp.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(BattleMenuHomePanel);

void BattleMenuHomePanel::OnInitialization() {
  _homeButton->Initialization();
  _homeButton->OnEnabledClickAsObservable().Subscribe(*this,
                                                      [this] { _parentPopup->ForceHide(BattleWindow::LeaveForHome); });
}

void BattleMenuHomePanel::OnShow() { _homeButton->Show(); }
