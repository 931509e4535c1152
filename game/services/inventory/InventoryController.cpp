/*
 * Requests the player's items and publishes the answer through InventoryData, where the popup
 * picks it up.
 */
#include "game/services/inventory/InventoryController.h"

#include "game/framework/window/WindowBase.h"
#include "game/net/records/Items.h"
#include "game/services/inventory/InventoryData.h"

REGISTER(InventoryController);
REGISTER(InventoryData);

ApiCall<CorvaneServer::ItemGetUserItemInventoryResponse> InventoryController::AcquireData() {
  return _api.GetUserItemInventory().OnAnswer(*this, [this](const auto& inventory) {
    // Forced, so that a repeated answer also reaches the subscribers and opens the popup.
    RootWindow->GetData<InventoryData>()->UserItemInventoryResponse.SetForced(inventory);
  });
}
