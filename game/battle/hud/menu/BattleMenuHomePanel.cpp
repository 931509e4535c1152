#include "game/battle/hud/menu/BattleMenuHomePanel.h"

#include "game/core/define/Name.h"
#include "game/core/define/Transition.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUp.h"
#include "game/framework/window/WindowManager.h"
#include "game/stage/CameraManager.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(BattleMenuHomePanel);

namespace {

void LeaveForHome() {
  Common::Window()
      .SetTransition(Define::Transition::CenterOut, Define::Transition::CenterIn, engine::Color::Clear())
      .Change(Define::Window::WindowKind::Home);
  Common::Camera().GetCamera(Define::Name::Camera::Main);  // the battle has put its own in that one's place
}

}  // namespace

void BattleMenuHomePanel::OnInitialization() {
  _homeButton->Initialization();
  _homeButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { _parentPopup->ForceHide(LeaveForHome); });
}

void BattleMenuHomePanel::OnShow() { _homeButton->Show(); }
