#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/rune/fwd.h"

class InventoryScroller;

// The player's items for the workshop, a tab for each category. It opens when the server has named them.
class RuneCraftItemListPopup : public PopUp {
public:
  struct CategoryTab {
    engine::Ref<ToggleButton> Toggle;
    engine::Ref<engine::TextGraphic> CategoryNameText;
    ItemRecords ItemList;
    FIELDS(Toggle, CategoryNameText)
  };

  void OnInitialization() override;

private:
  void Open(const CorvaneServer::RuneCraftGetUserItemListResponse& answer);
  void ShowItems(const CategoryTab& tab);

  engine::Ref<InventoryScroller> _itemListScroller;
  engine::Ref<engine::SceneObject> _noItemText;
  std::vector<CategoryTab> _categoryTabList;
  FIELDS_ON(PopUp, _itemListScroller, _noItemText, _categoryTabList)
};
