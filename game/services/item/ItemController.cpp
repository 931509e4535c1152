/*
 * Loads the item lists into ItemData and sends the uses of items. A use locks the cells' buttons
 * through the shared IsLockCellButton flag until its call ends. The booster list is then replaced
 * by the server's answer, while the stamina list is counted down locally, since the answer to that
 * use carries no list.
 */
#include "game/services/item/ItemController.h"

#include "game/core/define/Mouko.h"
#include "game/framework/window/WindowBase.h"
#include "game/net/records/Common.h"
#include "game/net/records/Items.h"
#include "game/services/item/ItemData.h"

REGISTER(ItemController);

void ItemController::OnInitialization() { _itemData = RootWindow->GetData<ItemData>(); }

ItemController::ListCall ItemController::GetStaminaItemList() {
  // The kind must be in the data before this call: Quest lists Tea, the other kind Cookie.
  bool isQuest = _itemData->CurrentStaminaKind == ItemData::StaminaKind::Quest;
  return _api.GetUserItemList(isQuest ? Define::Mouko::Kind::Tea : Define::Mouko::Kind::Cookie)
      .OnAnswer(*this, [this](const auto& list) { _itemData->StaminaItemListResponse.Set(list); });
}

ApiCall<> ItemController::ItemUseStaminaApi(const std::string& moukoId) {
  bool isQuest = _itemData->CurrentStaminaKind == ItemData::StaminaKind::Quest;
  return (isQuest ? _api.UseStaminaItem(moukoId) : _api.UseSabbathStaminaItem(moukoId))
      .Holding(LockCells())
      .OnAnswer(*this, [this, moukoId] { UseLocalItem(moukoId); });
}

void ItemController::UseLocalItem(const std::string& moukoId) {
  ItemData::ItemList& list = _itemData->StaminaItemListResponse;
  auto items = list.Value()->ItemList;
  auto used = std::ranges::find_if(items, [&](auto& item) { return item->MoukoId == moukoId; });
  if (used != items.end()) used->Edit().Amount--;
  // The value set is the one already held, so it is forced to make the rows redraw. An id that is
  // not found changes no amount.
  list.SetForced(list.Value());
}

ItemController::ListCall ItemController::GetBoosterItemList() {
  return _api.GetUserItemList(Define::Mouko::Kind::Booster).OnAnswer(*this, [this](const auto& list) {
    _itemData->BoosterItemListResponse.Set(list);
  });
}

ItemController::ListCall ItemController::UseBoosterItem(const std::string& moukoId) {
  return _api.UseBoosterItem(moukoId).Holding(LockCells()).OnAnswer(*this, [this](const auto& list) {
    _itemData->BoosterItemListResponse.Set(list);
  });
}

Hold ItemController::LockCells() {
  _itemData->IsLockCellButton.Set(true);
  return Hold([data = _itemData] {
    // The hold can outlast the data, so the reference is tested first.
    if (data) data->IsLockCellButton.Set(false);
  });
}
