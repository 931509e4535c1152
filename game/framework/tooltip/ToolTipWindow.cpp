/*
 * Sets up the tooltip window once and queues two tasks, which initialize its screen and then show
 * it.
 */
#include "game/framework/tooltip/ToolTipWindow.h"

#include "game/framework/tooltip/ToolTipScreen.h"

void ToolTipWindow::Initialization() {
  if (Initialized) return;
  WindowBase::Initialization();
  AddTask({*this, [this] { ToolTipScreen()->Initialization(); }}, {*this, [this] { ToolTipScreen()->Show(); }});
}

// The method hides the type of the same name, hence the leading colons.
engine::Ref<::ToolTipScreen> ToolTipWindow::ToolTipScreen() {
  return engine::As<::ToolTipScreen>(ScreenShelf.SetBook(_holder.ToolTipScreen));
}

REGISTER(ToolTipWindow);
