/*
 * Fills one grid row from a run of the item list.
 */
#include "game/services/inventory/InventoryRowCellView.h"

#include "game/services/inventory/InventoryCell.h"

REGISTER(InventoryRowCellView);

void InventoryRowCellView::SetData(const std::vector<engine::Rec<CorvaneServer::CommonItemResponse>>& items,
                                   int index) {
  for (auto& cell : ColumnCells) {
    // With 7 items and 5 cells, index 5 fills two cells with items 5 and 6 and hides the other
    // three.
    bool isFilled = index < static_cast<int>(items.size());
    cell->Initialization();
    if (isFilled) cell->SetData(index, items[index]);
    cell->SetVisible(isFilled);
    index++;
  }
}
