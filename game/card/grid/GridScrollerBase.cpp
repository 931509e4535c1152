#include "game/card/grid/GridScrollerBase.h"

#include "game/card/parts/OptionalParts.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/button/ToggleButtonGroup.h"
#include "game/widgets/fit/FollowScreen.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

void GridScrollerBase::Initialization() {
  if (Initialized) return;
  _toggleGroup = SceneObject()->Get<ToggleButtonGroup>();
  if (_toggleGroup) _toggleGroup->Initialization();
  if (_tallRowTemplate) FollowScreen(*this, [this] { UseTallRows(IsTallWindow()); });
  Scroller->SetDelegate(*this);
  ComponentUiBase::Initialization();
}

void GridScrollerBase::UseTallRows(bool tall) {
  if (std::exchange(_hasTallRows, tall) == tall) return;
  std::swap(_rowTemplate, _tallRowTemplate);
  std::swap(NumberOfCellsPerRow, _tallCellsPerRow);
  if (Initialized) Scroller->Rebuild();
}

int GridScrollerBase::GetNumberOfCells(engine::ListView&) {
  OptionalParts::SetActive(_emptyObject, EntryCount() == 0);
  return (EntryCount() + NumberOfCellsPerRow - 1) / NumberOfCellsPerRow;
}

float GridScrollerBase::GetCellViewSize(engine::ListView&, int) { return _rowTemplate->RectTransform()->Rect().Height; }

engine::Ref<engine::ListCell> GridScrollerBase::GetCellView(engine::ListView& list, int dataIndex, int) {
  engine::Ref<engine::ListCell> row = list.TakeCell(_rowTemplate);
  FillRow(*row, dataIndex * NumberOfCellsPerRow);
  return row;
}

void GridScrollerBase::JoinGroup(const engine::Ref<ToggleButton>& toggle) {
  // A group takes no disabled toggle, and the row may come back with an enabled one.
  bool isMember = !_toggleGroup || _toggleGroup->ValidateToggleIsInGroup(toggle);
  if (!CanMultipleSelect && !isMember) toggle->SetGroup(_toggleGroup);
}
