#pragma once
#include "game/team/list/TeamCellData.h"
#include "game/widgets/list/RowScroller.h"

// Rows of teams or of players; the class of its cell template says what a row can do.
class TeamListScrollerBase : public RowScroller {
public:
  using Rows = std::vector<std::shared_ptr<TeamCellData>>;

  int GetNumberOfCells(engine::ListView&) override { return static_cast<int>(_dataList.size()); }
  // Numbers the rows.
  void SetData(Rows rows);

protected:
  // Shows new rows.
  virtual void Reload() = 0;

private:
  void FillCell(engine::ListCell& cell, int dataIndex) override;
  void RemoveRow(int rowIndex);

  engine::Ref<engine::SceneObject> _emptyTextObject;
  Rows _dataList;
  FIELDS_ON(RowScroller, _emptyTextObject)
};
