/*
 * Switches between the character list and one character's pages under a covering transition. Next
 * and Return pick the target, ChangeScreen chooses the transition names, and ScreenTransition
 * swaps the screens once the cover is closed. While _isCovering is set, Next and Return do
 * nothing.
 */
#include "game/home/character/CharacterWindow.h"

#include "game/audio/SoundManager.h"
#include "game/audio/SoundMaster.h"
#include "game/core/define/Name.h"
#include "game/core/define/Transition.h"
#include "game/core/define/Window.h"
#include "game/data/MasterManager.h"
#include "game/framework/Common.h"
#include "game/framework/edge/EdgeWindow.h"
#include "game/framework/transition/TransitionManager.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/TransitionCode.h"
#include "game/framework/window/WindowManager.h"
#include "game/home/character/CharacterController.h"
#include "game/home/character/CharacterFirstScreen.h"
#include "game/home/character/CharacterScreen.h"

REGISTER(CharacterWindow);

void CharacterWindow::OnInitialization() {
  GetScreen<CharacterScreen>()->Hide();
  GetScreen<CharacterFirstScreen>()->Show();
  if (auto music = Common::Master().Sound()) Common::Sound().PlayBgm(music->GetResourceName(Define::Name::Bgm::Global));
  // The controller turns ready when the profiles are stored, so the window is not ready before
  // them.
  GetController<CharacterController>()->IsReadyAsObservable().Subscribe(*this, [this] { SetIsReady(true); });
  SetReturn();
}

void CharacterWindow::OnShow() {
  Common::MainCanvas().Edge()->SetMenu(true).SetTitle(Define::WindowTitle::Character).Show();
}

void CharacterWindow::Return() {
  if (_isCovering) return;
  // Back from the pages leads to the list; only from the list does it leave for home.
  if (_currentScreen == CharacterScreenKind::Second) return ChangeScreen(CharacterScreenKind::First);
  Common::Window().Transit(TransitionCode(Define::TransitionCode::Root::Home));
}

void CharacterWindow::Next() {
  if (_currentScreen == CharacterScreenKind::First && !_isCovering) ChangeScreen(CharacterScreenKind::Second);
}

void CharacterWindow::ChangeScreen(CharacterScreenKind kind) {
  _currentScreen = kind;
  if (kind == CharacterScreenKind::Second) {
    SetTransition();
    ScreenTransition(GetScreen<CharacterFirstScreen>(), GetScreen<CharacterScreen>());
  } else {
    SetReturnTransition();
    ScreenTransition(GetScreen<CharacterScreen>(), GetScreen<CharacterFirstScreen>());
  }
}

// Sets the pair for going forward; SetReturnTransition sets the one for going back. One of them
// must run before ScreenTransition, which reads both names.
void CharacterWindow::SetTransition() {
  _transitionIn = Define::Transition::HorizontalIn;
  _transitionOut = Define::Transition::HorizontalOut;
}

void CharacterWindow::SetReturnTransition() {
  _transitionIn = Define::Transition::HorizontalLIn;
  _transitionOut = Define::Transition::HorizontalLOut;
}

void CharacterWindow::ScreenTransition(const engine::Ref<ScreenBase>& from, const engine::Ref<ScreenBase>& to) {
  // Copies of both references are captured because the swap may run after this call has returned,
  // when the caller's temporaries are gone.
  auto swap = [=, this] {
    _isCovering = false;
    to->Show();
    from->Hide();
    // When the window manager is already changing windows, the cover is not opened here.
    if (!Common::Window().IsChanging()) Common::Transition().In(_transitionIn, Define::Transition::DefaultTime);
  };
  // Set before the transition starts, so that a second press cannot begin another swap, and so
  // that the callback's reset comes after it.
  _isCovering = true;
  Common::Transition().SetKeep(true).Out(_transitionOut, Define::Transition::DefaultTime, {*this, swap});
}
