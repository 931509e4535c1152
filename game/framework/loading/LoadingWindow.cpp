/*
 * Keeps a shared loading screen up while at least one tag is counted. Begin counts a tag up and
 * returns an object that calls End; the screen hides when the last count is gone.
 */
#include "game/framework/loading/LoadingWindow.h"

#include "game/framework/loading/LoadingScreen.h"

REGISTER(LoadingWindow);

void LoadingWindow::OnInitialization() {
  AddTask({*this, [this] { LoadingScreen()->Initialization(); }});
}

void LoadingWindow::OnShow() { LoadingScreen()->Show(); }
void LoadingWindow::OnHide() { LoadingScreen()->Hide(); }

LoadingDisposable LoadingWindow::Begin(const std::string& accumulationTag) {
  if (_accumulations.empty() && !LoadingScreen()->SceneObject()->IsActiveSelf()) LoadingScreen()->Show();
  _accumulations[accumulationTag]++;
  // The tag is captured by value because the callback may run long after the caller's string is
  // gone.
  return LoadingDisposable({*this, [=, this] { End(accumulationTag); }});
}

void LoadingWindow::End(const std::string& accumulationTag) {
  auto found = _accumulations.find(accumulationTag);
  // A tag at zero is erased, so an empty map means that nobody needs the cover.
  if (found != _accumulations.end() && --found->second == 0) _accumulations.erase(found);
  if (_accumulations.empty() && LoadingScreen()->SceneObject()->IsActiveSelf()) LoadingScreen()->Hide();
}

engine::Ref<::LoadingScreen> LoadingWindow::LoadingScreen() {
  return engine::As<::LoadingScreen>(ScreenShelf.SetBook(_holder.LoadingScreen));
}
