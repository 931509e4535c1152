/*
 * Declares the list that splits a flat run of items into grid rows, one list cell per row.
 */
#pragma once
#include "game/net/records/fwd.h"
#include "game/widgets/list/RowScroller.h"

// Items in rows of InventoryRowCellView.
class InventoryScroller : public RowScroller {
public:
  void OnHide() override;
  int GetNumberOfCells(engine::ListView& list) override;

  // Those at 0 are left out.
  void SetData(const std::vector<engine::Rec<CorvaneServer::CommonItemResponse>>& items);
  // Meaningful after SetData, as it looks at the filtered copy.
  bool HaveAnyItem() const { return !_items.empty(); }

private:
  int ColumnCount() const;
  void FillCell(engine::ListCell& cell, int dataIndex) override;

  std::vector<engine::Rec<CorvaneServer::CommonItemResponse>> _items;
  FIELDS_ON(RowScroller)
};
