/*
 * Sets up the gift box's header, tabs and two root panels, and goes back to the first tab each
 * time it is shown.
 */
#include "game/services/gift/GiftPopup.h"

#include "game/framework/edge/CommonHeaderScreen.h"
#include "game/services/gift/GiftRootPanel.h"
#include "game/widgets/button/TabGroup.h"

REGISTER(GiftPopup);

void GiftPopup::OnInitialization() {
  using enum CommonHeaderScreen::ComponentKind;
  // The children are initialized first; the header gets its kinds afterwards.
  SetParentAndRootAndInitializationUis(*this, {_receiveRootPanel, _historyRootPanel, _commonHeaderScreen, _tabGroup});
  _commonHeaderScreen->SetPanelKindList({Jewel, Bell, Card, Rune});
}

void GiftPopup::OnShow() {
  _commonHeaderScreen->ForceShow();
  _tabGroup->Show();
  _tabGroup->ActivateTabIndex(0);
}
