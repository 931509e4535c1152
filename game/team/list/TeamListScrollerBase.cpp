/*
 * Holds the rows of a list, numbers them and takes out those that their cells give up.
 */
#include "game/team/list/TeamListScrollerBase.h"

#include "game/team/list/TeamCellViewBase.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

void TeamListScrollerBase::SetData(Rows rows) {
  _dataList = std::move(rows);
  for (int index = 0; auto& row : _dataList) {
    row->RootWindow = RootWindow;
    row->DataIndex = index++;
  }
  _emptyTextObject->SetActive(_dataList.empty());
  Reload();
}

void TeamListScrollerBase::FillCell(engine::ListCell& cell, int dataIndex) {
  auto& view = static_cast<TeamCellViewBase&>(cell);
  view.SetRemover({*this, [this](int rowIndex) { RemoveRow(rowIndex); }});
  view.SetData(_dataList[dataIndex]);
}

void TeamListScrollerBase::RemoveRow(int rowIndex) {
  // Numbers stay after a removal: without row 1, rows 0 and 2 remain, and 2 is still found. A
  // repeated removal finds nothing and ends here.
  if (std::erase_if(_dataList, [&](const auto& row) { return row->DataIndex == rowIndex; }) == 0) return;
  _emptyTextObject->SetActive(_dataList.empty());
  Scroller->ReloadDataWithNoResize();
}
