/*
 * Keeps a filtered copy of the items and serves it to the list as rows, each starting at its row
 * index times the column count.
 */
#include "game/services/inventory/InventoryScroller.h"

#include "game/net/records/Common.h"
#include "game/services/inventory/InventoryRowCellView.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

REGISTER(InventoryScroller);

void InventoryScroller::OnHide() { Scroller->ClearAll(); }

void InventoryScroller::SetData(const std::vector<engine::Rec<CorvaneServer::CommonItemResponse>>& items) {
  _items = items;
  std::erase_if(_items, [](auto& item) { return item->Amount <= 0; });
  Refresh();
}

int InventoryScroller::ColumnCount() const {
  return static_cast<int>(engine::As<InventoryRowCellView>(CellTemplate())->ColumnCells.size());
}

int InventoryScroller::GetNumberOfCells(engine::ListView&) {
  // Rounds up: 11 items in 5 columns give (11 + 4) / 5 = 3 rows, and no items give 0. The template
  // must have at least one column, as the count is the divisor.
  return (static_cast<int>(_items.size()) + ColumnCount() - 1) / ColumnCount();
}

void InventoryScroller::FillCell(engine::ListCell& cell, int dataIndex) {
  dynamic_cast<InventoryRowCellView&>(cell).SetData(_items, dataIndex * ColumnCount());
}
