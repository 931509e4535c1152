/*
 * Fetches the help lists and puts them into HelpData, whose subscribers draw them.
 */
#include "game/services/help/HelpController.h"

#include "game/framework/window/WindowBase.h"
#include "game/services/help/HelpData.h"

REGISTER(HelpController);

void HelpController::OnInitialization() { _helpData = RootWindow->GetData<HelpData>(); }

void HelpController::GetCategoryList() {
  _helpApi.GetCategoryList().Subscribe(*this, [this](const auto& list) { _helpData->CategoryList.Set(list); });
}

void HelpController::GetItemList(const std::string& categoryId) {
  // After a failure a tap on the same category asks again.
  auto call = _helpApi.GetItemList({categoryId}).OnFailed(*this, [this] { _helpData->SelectedCategoryId.Set(""); });
  _itemListCall.Subscribe(call, *this, [this](const auto& list) {
    // The old item is cleared before the new list is set. Setting the list makes its subscriber
    // choose an item, and clearing afterwards would wipe out that choice.
    _helpData->SelectedItemId.Set("");
    _helpData->ItemList.Set(list);
  });
}
