#include "game/data/HomeMenuPopup.h"

#include "game/framework/Common.h"
#include "game/framework/window/WindowManager.h"
#include "game/home/HomeScreen.h"
#include "game/home/HomeWindow.h"

REGISTER(HomeMenuPopup);

void HomeMenuPopup::OnHide() {
  TabbedMenuPopup::OnHide();
  // Home has a mute switch of its own.
  if (auto home = engine::As<HomeWindow>(Common::Window().CurrentWindow())) home->HomeScreen()->Refresh();
}
