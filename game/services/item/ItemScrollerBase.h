#pragma once
#include "game/services/item/ItemData.h"
#include "game/widgets/list/RowScroller.h"

class ItemWindow;

// The list of a popup of the item window. It follows one of the data's lists.
class ItemScrollerBase : public RowScroller {
public:
  void OnInitialization() override;
  int GetNumberOfCells(engine::ListView&) override { return static_cast<int>(_rows.size()); }

protected:
  virtual const ItemData::ItemList& ListOf(const ItemData& data) const = 0;
  virtual void Use(const ItemCellData& row) = 0;
  ItemWindow& Window() const;

private:
  void SetItemData(const CorvaneServer::ItemGetUserItemListResponse& response);
  void FillCell(engine::ListCell& cell, int dataIndex) override;

  engine::Ref<engine::SceneObject> _emptyMarker;  // may be missing
  std::vector<ItemCellData> _rows;
  FIELDS_ON(RowScroller, _emptyMarker)
};
