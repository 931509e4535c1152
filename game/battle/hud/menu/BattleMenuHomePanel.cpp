#include "game/battle/hud/menu/BattleMenuHomePanel.h"

#include "game/core/define/Transition.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUp.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(BattleMenuHomePanel);

namespace {

// The main scene is loaded anew, as after a result: in the battle's own the chat would stay closed.
void LeaveForHome() {
  Common::SceneTransition()
      .SetTransition(Define::Transition::CenterOut, Define::Transition::CenterIn)
      .Transit(TransitionCode(Define::TransitionCode::Root::Home));
}

}  // namespace

void BattleMenuHomePanel::OnInitialization() {
  _homeButton->Initialization();
  _homeButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { _parentPopup->ForceHide(LeaveForHome); });
}

void BattleMenuHomePanel::OnShow() { _homeButton->Show(); }
