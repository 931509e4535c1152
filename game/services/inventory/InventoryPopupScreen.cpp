/*
 * Makes the inventory popup from its template, then marks the screen ready and shows it.
 */
#include "game/services/inventory/InventoryPopupScreen.h"

#include "game/services/inventory/InventoryPopup.h"

REGISTER(InventoryPopupScreen);

void InventoryPopupScreen::OnInitialization() {
  Make(InventoryPopup);
  SetIsReady(true);
  Show();
}
