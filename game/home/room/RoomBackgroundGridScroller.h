/*
 * Declares the grid of backgrounds and the row that holds its cells. The grid owns the entries,
 * while the cells get only a pointer during filling and remember the index.
 */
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

private:
  int EntryCount() const override { return static_cast<int>(_dataList.size()); }
  void FillRow(engine::ListCell& row, int startingIndex) override;

  engine::Ref<RoomData> _data;
  engine::Ref<RoomController> _controller;
  // CellViewSelected finds an entry by its DataIndex, which must equal its place here.
  std::vector<RoomBackgroundThumbnailCellData> _dataList;

  FIELDS_ON(GridScrollerBase)
};
