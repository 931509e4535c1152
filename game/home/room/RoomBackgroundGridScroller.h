#pragma once
#include "game/card/grid/GridScrollerBase.h"
#include "game/home/room/RoomBackgroundThumbnailColumnCell.h"

class RoomController;
class RoomData;

class RoomBackgroundThumbnailRowCell : public engine::ListCell {
public:
  std::vector<engine::Ref<RoomBackgroundThumbnailColumnCell>> ColumnCells;  // from the left

  FIELDS_ON(ListCell, ColumnCells)
};

class RoomBackgroundGridScroller : public GridScrollerBase {
public:
  void OnInitialization() override;
  void SetData(std::vector<RoomBackgroundThumbnailCellData> list);
  void CellViewSelected(const RoomBackgroundThumbnailColumnCell& cell);
  float GetCellViewSize(engine::ListView&, int) override { return _rowCellHeight; }

private:
  int EntryCount() const override { return static_cast<int>(_dataList.size()); }
  void FillRow(engine::ListCell& row, int startingIndex) override;

  float _rowCellHeight = 79;
  engine::Ref<RoomData> _data;
  engine::Ref<RoomController> _controller;
  std::vector<RoomBackgroundThumbnailCellData> _dataList;

  FIELDS_ON(GridScrollerBase, _rowCellHeight)
};
