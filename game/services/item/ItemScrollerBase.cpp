/*
 * Turns each list from the data into rows that carry the item, the stamina kind and the data
 * itself, then reloads the scroller; FillCell binds a row to its cell.
 */
#include "game/services/item/ItemScrollerBase.h"

#include "game/net/records/Items.h"
#include "game/services/item/ItemCellViewBase.h"
#include "game/services/item/ItemWindow.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

void ItemScrollerBase::OnInitialization() {
  ListOf(*Window().ItemData()).Subscribe(*this, [this](const auto& response) { SetItemData(*response); });
}

ItemWindow& ItemScrollerBase::Window() const { return *engine::As<ItemWindow>(RootWindow); }

void ItemScrollerBase::SetItemData(const CorvaneServer::ItemGetUserItemListResponse& response) {
  engine::Ref<ItemData> data = Window().ItemData();
  _rows.clear();
  for (auto& item : response.ItemList) _rows.push_back({item, data->CurrentStaminaKind, data});
  if (_emptyMarker) _emptyMarker->SetActive(_rows.empty());
  Scroller->ReloadDataWithNoResize();
}

void ItemScrollerBase::FillCell(engine::ListCell& cell, int dataIndex) {
  const ItemCellData& row = _rows[dataIndex];
  // The row is captured by value, because SetItemData clears _rows while a cell may still hold
  // this callback.
  dynamic_cast<ItemCellViewBase&>(cell).SetData(row, {*this, [this, row] { Use(row); }});
}
