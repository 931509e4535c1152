#include "game/data/HomeMenuPopup.h"

#include "game/core/StandIn.h"

REGISTER(HomeMenuPopup);

void HomeMenuPopup::OnHide() {
  TabbedMenuPopup::OnHide();
  StandIn("refreshing home after its menu");
}
