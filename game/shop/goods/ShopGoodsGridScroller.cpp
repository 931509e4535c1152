/*
 * Turns a flat list of goods into rows. The template chosen by SetKind gives the number of
 * columns, from which both the row count and each row's first item follow, so the kind must be set
 * before the list.
 */
#include "game/shop/goods/ShopGoodsGridScroller.h"

#include <algorithm>

#include "game/core/LogUtility.h"
#include "game/shop/goods/ShopGoodsRowCell.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

REGISTER(ShopGoodsGridScroller);

// Gives a template before the first SetKind; at() throws if none is configured.
void ShopGoodsGridScroller::OnInitialization() { _currentCell = _cellHolderList.at(0).Cell; }

void ShopGoodsGridScroller::OnHide() {
  SetData({});
  Scroller->ClearAll();
}

void ShopGoodsGridScroller::SetKind(Define::Shop::ShopKind kind) {
  auto holder = std::ranges::find(_cellHolderList, kind, &CellHolder::Kind);
  if (holder == _cellHolderList.end()) {
    return LogUtility::LogError("ショップ用セル[" + std::string(engine::NameOf(kind)) + "]の指定が間違っています");
  }
  _currentCell = holder->Cell;
}

void ShopGoodsGridScroller::SetData(std::vector<ShopGoodsCellData> list) {
  _goodsThumbnailDataList = std::move(list);
  Refresh();
}

size_t ShopGoodsGridScroller::NumberOfCellsPerRow() const { return _currentCell->ColumnCells.size(); }

int ShopGoodsGridScroller::GetNumberOfCells(engine::ListView&) {
  // Rounds up: 7 goods at 3 per row give (7 + 2) / 3 = 3 rows, and no goods give 0. A template
  // needs at least one column.
  return static_cast<int>((_goodsThumbnailDataList.size() + NumberOfCellsPerRow() - 1) / NumberOfCellsPerRow());
}

engine::Ref<engine::ListCell> ShopGoodsGridScroller::CellTemplate() const { return _currentCell; }

void ShopGoodsGridScroller::FillCell(engine::ListCell& cell, int dataIndex) {
  size_t first = static_cast<size_t>(dataIndex) * NumberOfCellsPerRow();
  // Passes everything from the row's first item on; the row takes what it has cells for.
  static_cast<ShopGoodsRowCell&>(cell).SetData(std::span(_goodsThumbnailDataList).subspan(first), *this);
}
