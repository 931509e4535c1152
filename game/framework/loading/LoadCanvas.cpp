/*
 * Shows the shared loading window with the canvas and hides it on removal, but only after a show
 * of its own and not while the application quits.
 */
#include "game/framework/loading/LoadCanvas.h"

#include "engine/app/App.h"
#include "game/framework/Common.h"
#include "game/framework/window/UiManager.h"

REGISTER(LoadCanvas);

LoadCanvas& LoadCanvas::SetTips(const TransitionLoadingWindow::Tips& tipsList) {
  Common::Ui().Loading().SetTips(tipsList);
  return *this;
}

void LoadCanvas::OnShow() {
  _isCovering = true;
  Common::Ui().Loading().Show();
}

void LoadCanvas::OnRemove() {
  if (_isCovering && !engine::App::IsQuitting()) Common::Ui().Loading().Hide();
}
