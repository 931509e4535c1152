/*
 * Runs the inventory window: a transition to it requests the items, their arrival in the data
 * opens the popup, and the popup's closing hides the window.
 */
#include "game/services/inventory/InventoryWindow.h"

#include "game/services/inventory/InventoryController.h"
#include "game/services/inventory/InventoryData.h"
#include "game/services/inventory/InventoryPopup.h"
#include "game/services/inventory/InventoryPopupScreen.h"

REGISTER(InventoryWindow);

// While it is shown, the window below it takes no "back".
void InventoryWindow::OnInitialization() {
  InventoryPopupScreen()->InventoryPopup->HideObservable().Subscribe(*this, [this] { Hide(); });
  SetIsReady(true);
}

void InventoryWindow::SetTransitionCode(const std::optional<TransitionCode>&) {
  // The popup opens on an answer, so after a failed call there would be no popup whose closing
  // hides the window; it hides itself here.
  InventoryController()->AcquireData().OnFailed(*this, [this] { Hide(); });
}

engine::Ref<::InventoryData> InventoryWindow::InventoryData() { return GetData<::InventoryData>(); }

engine::Ref<::InventoryController> InventoryWindow::InventoryController() {
  return GetController<::InventoryController>();
}

engine::Ref<::InventoryPopupScreen> InventoryWindow::InventoryPopupScreen() {
  return GetScreen<::InventoryPopupScreen>();
}
