/*
 * Shows a window whose only control leads back. The button's click and other callers of Return
 * share one way out, which depends on whether this window is the current one. It needs no data, so
 * it is ready at once.
 */
#include "game/framework/window/PlaceholderWindow.h"

#include "game/core/define/Transition.h"
#include "game/framework/Common.h"
#include "game/framework/edge/EdgeWindow.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/WindowManager.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(PlaceholderWindow);

void PlaceholderWindow::OnInitialization() {
  _returnButton->Initialization();
  _returnButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { Return(); });
  SetReturn();
  SetIsReady(true);
}

void PlaceholderWindow::OnShow() { _returnButton->Show(); }

void PlaceholderWindow::Return() {
  // As the current window it has nothing beneath it to go back to, so it changes to Home.
  if (Common::Window().CurrentWindow() == engine::Ref<WindowBase>(*this)) {
    Common::Window().Transit(TransitionCode(Define::TransitionCode::Root::Home));
  } else {
    Close();  // it lies over another window
  }
}
