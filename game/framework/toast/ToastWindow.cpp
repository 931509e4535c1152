/*
 * Asks the shelf for the toast screen during initialization, and shows that screen each time the
 * window is shown.
 */
#include "game/framework/toast/ToastWindow.h"

#include "game/framework/toast/ToastScreen.h"

REGISTER(ToastWindow);

void ToastWindow::Initialization() {
  if (Initialized) return;
  WindowBase::Initialization();
  ToastScreen();
}

void ToastWindow::Show() {
  WindowBase::Show();
  ToastScreen()->Show();
}

engine::Ref<::ToastScreen> ToastWindow::ToastScreen() {
  return engine::As<::ToastScreen>(ScreenShelf.SetBook(_holder.ToastScreen));
}
