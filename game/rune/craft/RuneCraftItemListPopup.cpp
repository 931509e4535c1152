/*
 * Opens itself each time an item list is set in the window's data, and shows one category at a
 * time. Open fills the tabs and selects the first. A change of the selected toggle leads to
 * ShowItems, which fills the shared scroller.
 */
#include "game/rune/craft/RuneCraftItemListPopup.h"

#include "engine/text/TextGraphic.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Common.h"
#include "game/rune/craft/RuneCraftData.h"
#include "game/rune/craft/RuneCraftWindow.h"
#include "game/services/inventory/InventoryScroller.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(RuneCraftItemListPopup);

void RuneCraftItemListPopup::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_itemListScroller});
  for (CategoryTab& tab : _categoryTabList) {
    tab.Toggle->Initialization();
    // The tab is captured by reference, so _categoryTabList must not grow, shrink or be reordered
    // after this.
    tab.Toggle->OnChangedSelectedAsObservable().Subscribe(*this, [this, &tab] { ShowItems(tab); });
  }
  RuneCraftWindow::Of(*this).RuneCraftData()->ItemList.Changes().Subscribe(
      *this, [this](const auto& answer) { Open(*answer); });
}

void RuneCraftItemListPopup::Open(const CorvaneServer::RuneCraftGetUserItemListResponse& answer) {
  auto categories = answer.ItemCategoryList;
  // One entry for each tab: with three tabs and two categories the third entry is absent and its
  // tab is hidden, while categories beyond the tabs are dropped.
  categories.resize(_categoryTabList.size());
  for (size_t i = 0; CategoryTab & tab : _categoryTabList) {
    // Set before the toggle's state, since the selection can lead to ShowItems, which reads this
    // list.
    tab.ItemList = categories[i]->ItemList;
    tab.CategoryNameText->SetText(categories[i]->Name);
    tab.Toggle->SetVisible(categories[i].Has());
    tab.Toggle->SetState(i == 0 ? ToggleButtonState::Selected : ToggleButtonState::Default);
    i++;
  }
  Common::PopUp().Custom(engine::Ref<PopUp>(*this)).Show();
}

void RuneCraftItemListPopup::ShowItems(const CategoryTab& tab) {
  _itemListScroller->SetData(tab.ItemList);
  // Asked after SetData, so that it speaks of the new list.
  _noItemText->SetActive(!_itemListScroller->HaveAnyItem());
}
