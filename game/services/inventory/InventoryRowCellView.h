#pragma once
#include "game/net/records/fwd.h"
#include "game/widgets/list/CorvaneCellViewBase.h"

class InventoryCell;

// One row of a grid of items.
class InventoryRowCellView : public CorvaneCellViewBase {
public:
  std::vector<engine::Ref<InventoryCell>> ColumnCells;

  // The items from that index on; cells beyond the last one are hidden.
  void SetData(const std::vector<engine::Rec<CorvaneServer::CommonItemResponse>>& items, int index);
  FIELDS_ON(CorvaneCellViewBase, ColumnCells)
};
