#pragma once
#include "game/shop/goods/ShopGoodsCellData.h"
#include "game/widgets/list/RowScroller.h"

// The goods of a shop in rows. Each kind of shop has its template, which says how high a row is and how many it holds.
class ShopGoodsGridScroller : public RowScroller {
public:
  struct CellHolder {
    engine::Ref<ShopGoodsRowCell> Cell;
    Define::Shop::ShopKind Kind{};
    FIELDS(Cell, Kind)
  };

  void OnInitialization() override;
  void OnHide() override;

  // A kind without a template keeps the last one.
  void SetKind(Define::Shop::ShopKind kind);
  // Stands at the first row.
  void SetData(std::vector<ShopGoodsCellData> list);
  int GetNumberOfCells(engine::ListView& list) override;

private:
  engine::Ref<engine::ListCell> CellTemplate() const override;
  void FillCell(engine::ListCell& cell, int dataIndex) override;
  size_t NumberOfCellsPerRow() const;

  std::vector<CellHolder> _cellHolderList;
  std::vector<ShopGoodsCellData> _goodsThumbnailDataList;
  engine::Ref<ShopGoodsRowCell> _currentCell;
  FIELDS_ON(RowScroller, _cellHolderList)
};
