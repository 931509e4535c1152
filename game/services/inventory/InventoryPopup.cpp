/*
 * Waits for an inventory in the window's data, then fills the scroller and shows it, the window
 * and the popup itself.
 */
#include "game/services/inventory/InventoryPopup.h"

#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/WindowBase.h"
#include "game/net/records/Items.h"
#include "game/services/inventory/InventoryData.h"
#include "game/services/inventory/InventoryScroller.h"

REGISTER(InventoryPopup);

void InventoryPopup::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_scroller});
  RootWindow->GetData<InventoryData>()->UserItemInventoryResponse.Subscribe(*this, [this](const auto& inventory) {
    // The value can be empty, as before the first answer, and then there is nothing to open.
    if (inventory.Has()) Open(*inventory);
  });
}

void InventoryPopup::Open(const CorvaneServer::ItemGetUserItemInventoryResponse& inventory) {
  _scroller->SetData(inventory.ItemList);
  FinishedSetDataSubject.Next();
  // Read after SetData, which drops items at 0, so an inventory of such items alone also shows the
  // text.
  _emptyText->SetActive(!_scroller->HaveAnyItem());
  _scroller->Show();
  RootWindow->Show();
  Common::PopUp().Custom(engine::Ref<InventoryPopup>(*this)).Show();
}

void InventoryPopup::OnHide() { _scroller->Hide(); }
