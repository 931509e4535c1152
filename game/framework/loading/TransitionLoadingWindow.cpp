/*
 * The face of the transition cover towards the rest of the game: it forwards nearly everything to
 * its screen and keeps only the touch setting itself. Setters return the window so that calls can
 * be chained, as in SetTips(tips).Show(). Tips or contents belong before Show, because the screen
 * looks at its text when shown to decide whether to reveal the box.
 */
#include "game/framework/loading/TransitionLoadingWindow.h"

#include "engine/ui/Canvas.h"
#include "game/framework/loading/TransitionLoadingController.h"
#include "game/framework/loading/TransitionLoadingScreen.h"

REGISTER(TransitionLoadingWindow);

void TransitionLoadingWindow::OnInitialization() {
  AddTaskList({{*this, [this] { Screen().Initialization(); }},
               {*this, [this] { GetController<TransitionLoadingController>()->Initialization(); }}});
}

void TransitionLoadingWindow::OnShow() { Screen().Show(); }
void TransitionLoadingWindow::OnHide() { Screen().Hide(); }

TransitionLoadingScreen& TransitionLoadingWindow::Screen() { return *GetScreen<TransitionLoadingScreen>(); }

TransitionLoadingWindow& TransitionLoadingWindow::SetInteraction(bool interaction) {
  _interaction = interaction;
  // The raycaster is looked up on the first call and kept for later ones.
  if (!_graphicRaycaster) _graphicRaycaster = SceneObject()->Get<engine::Raycaster>();
  // The flag is inverted: letting touches through means that this window's own raycaster must stop
  // catching them.
  _graphicRaycaster->SetEnabled(!interaction);
  return *this;
}

// On a window already shown this changes the text and hides the box without replaying the
// animation.
TransitionLoadingWindow& TransitionLoadingWindow::SetTips(const Tips& tipsList) {
  Screen().SetTips(tipsList);
  return *this;
}

TransitionLoadingWindow& TransitionLoadingWindow::SetTitle(const std::string& title) {
  Screen().SetTitle(title);
  return *this;
}

TransitionLoadingWindow& TransitionLoadingWindow::SetContents(const std::string& contents) {
  Screen().SetContents(contents);
  return *this;
}

TransitionLoadingWindow& TransitionLoadingWindow::SetActiveProgressBar(bool value) {
  Screen().SetActiveProgressBar(value);
  return *this;
}

TransitionLoadingWindow& TransitionLoadingWindow::UpdateProgressValue(float newValue) {
  Screen().UpdateProgressValue(newValue);
  return *this;
}

TransitionLoadingWindow& TransitionLoadingWindow::SetActiveAlertText(bool value) {
  Screen().SetActiveAlertText(value);
  return *this;
}

// True also hides the gauge with its percentage, and false brings it back.
TransitionLoadingWindow& TransitionLoadingWindow::SetActiveSkipText(bool value) {
  Screen().SetActiveSkipText(value);
  return *this;
}

TransitionLoadingWindow& TransitionLoadingWindow::SetActiveIsanaWindow(bool value) {
  Screen().SetActiveIsanaWindow(value);
  return *this;
}

TransitionLoadingWindow& TransitionLoadingWindow::SetActiveBg(bool value) {
  Screen().SetActiveBg(value);
  return *this;
}
