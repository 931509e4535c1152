/*
 * Holds a battle together: it makes the controllers on demand, shows and closes them in order and
 * leads the player home after a failure. Each getter goes through Controller, which looks on the
 * shelf first and makes what is not there. Two flags steer the end: _isClosed keeps closing to one
 * run and stops the making of controllers, and _hasFailed lets only the first error act and keeps
 * the menu shut.
 */
#include "game/battle/flow/session/BattleWindow.h"

#include "game/battle/flow/BattleTimeScaleController.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/flow/session/BattleApiController.h"
#include "game/battle/flow/session/BattleController.h"
#include "game/battle/flow/session/BattleStateController.h"
#include "game/battle/hud/bars/BattleFooterScreen.h"
#include "game/battle/hud/bars/BattleHeaderScreen.h"
#include "game/battle/hud/menu/BattleMenuPopup.h"
#include "game/battle/hud/menu/BattlePopupScreen.h"
#include "game/core/define/Battle.h"
#include "game/core/define/Name.h"
#include "game/core/define/Transition.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "game/framework/window/UiManager.h"
#include "game/stage/CameraManager.h"

REGISTER(BattleWindow);

void BattleWindow::OnInitialization() {
  // The first five tasks ask for a controller or screen only to have it made; the last then hands
  // over the first two of them.
  AddTaskList({{*this, [this] { BattleController(); }},
               {*this, [this] { BattleStateController(); }},
               {*this, [this] { BattleHeaderScreen(); }},
               {*this, [this] { BattleFooterScreen(); }},
               {*this, [this] { BattlePopupScreen(); }},
               {*this, [this] { RegistGameSpeedNotify(); }}});
  EnableBackKey = false;  // until the footer is there
  SetAndroidBackKey();
}

void BattleWindow::RegistGameSpeedNotify() {
  BattleUtility::RegistGameSpeedNotify(BattleUtility::Behaviours{BattleController(), BattleStateController()});
}

void BattleWindow::Show() {
  // Once closed, the getters can return empty references, so there may be nothing to show.
  if (_isClosed) return;
  BattleController()->Show();
  BattleStateController()->Show();
}

void BattleWindow::Close() {
  // Closing can be asked for more than once, for instance by a failure and then by the end of the
  // scene; only the first call does the work.
  if (std::exchange(_isClosed, true)) return;
  // The states first: none of them may go on among closed parts.
  if (auto states = Made<::BattleStateController>()) states->Close();
  Common::Camera().DeleteCamera(Define::Name::Camera::Battle);
  Common::Camera().DeleteCamera(Define::Name::Camera::BattleUi);
  WindowBase::Close();
}

void BattleWindow::OnError(const std::string& message) {
  LogUtility::LogError(message);
  // Each message is logged above, but only the first on an open window goes further, so a run of
  // errors starts one way home.
  if (_isClosed || std::exchange(_hasFailed, true)) return;
  bool isLeaving = Common::Ui().IsFrontPopupLeaving();
  // A window that is not ready, or that a popup is already leaving, is closed at once. Otherwise
  // only the states stop and the time scale is reset, and the window stays open behind the
  // transition.
  if (isLeaving || !IsReady()) {
    Close();
  } else {
    // The field stays in sight until the cover has come, and goes with its scene.
    BattleStateController()->Stop();
    BattleController()->BattleTimeScaleController()->Reset();
  }
  if (!isLeaving) LeaveForHome();
}

// The main scene is loaded anew, as after a result: in the battle's own the chat would stay closed.
void BattleWindow::LeaveForHome() {
  Common::SceneTransition()
      .SetTransition(Define::Transition::CenterOut, Define::Transition::CenterIn)
      .Transit(TransitionCode(Define::TransitionCode::Root::Home));
}

void BattleWindow::Return() {
  if (Query()->BattleStateKind() == Define::Battle::BattleStateKind::InBattle) ShowMenu();
}

bool BattleWindow::HasEnded() {
  // Made and not Query(), so that merely asking whether the battle has ended does not create a
  // query.
  auto query = Made<BattleQuery>();
  return query && query->Result().Has();
}

void BattleWindow::OnPause(bool isPaused) {
  // Acts on the return from a pause, not on its start, and only where the back key works, no guide
  // is playing and no popup is open.
  if (!isPaused && EnableBackKey && !Common::Ui().PlayingGuide.Value() && !Common::PopUp().IsOpen()) ShowMenu();
}

void BattleWindow::ShowMenu() {
  if (IsWithdraw || _hasFailed) return;
  // Comes after the check above, so a refused call leaves auto quest as it was.
  Common::Data().SetIsAutoQuest(false);
  Common::PopUp().Custom(BattlePopupScreen()->BattleMenuPopup).Show();
}

void BattleWindow::CloseMenu() {
  engine::Ref<BattleMenuPopup> menu = BattlePopupScreen()->BattleMenuPopup;
  if (menu->SceneObject()->IsActive()) menu->ForceHide();
}

template <class T>
engine::Ref<T> BattleWindow::Made() const {
  // Goes through the shelf by type and not by name, and gives the first match or an empty
  // reference. It never creates anything, which lets Close and HasEnded use it.
  for (auto& [name, controller] : ControllerShelf.Hanger) {
    if (auto found = engine::As<T>(controller)) return found;
  }
  return {};
}

template <class T>
engine::Ref<T> BattleWindow::Controller() {
  engine::Ref<T> made = Made<T>();
  // Reads as (made || _isClosed) ? made : GetController<T>(). On a closed window the result is
  // therefore empty for a controller that was never made, and callers at that stage must expect
  // it.
  return made || _isClosed ? made : GetController<T>();
}

engine::Ref<BattleQuery> BattleWindow::Query() { return Controller<BattleQuery>(); }
engine::Ref<::BattleApiController> BattleWindow::BattleApiController() { return Controller<::BattleApiController>(); }
engine::Ref<::BattleController> BattleWindow::BattleController() { return Controller<::BattleController>(); }
engine::Ref<::BattleStateController> BattleWindow::BattleStateController() {
  return Controller<::BattleStateController>();
}
