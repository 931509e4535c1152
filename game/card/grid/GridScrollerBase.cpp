/*
 * Turns a flat run of entries into rows for a list that reuses its cells: it counts the rows,
 * gives their height and has the subclass fill each one from its starting index. With a tall
 * template it also checks the window every frame and, on a change, switches templates, sets the
 * cells per row and rebuilds the list.
 */
#include "game/card/grid/GridScrollerBase.h"

#include <algorithm>

#include "engine/stream/Sources.h"
#include "game/card/parts/OptionalParts.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/button/ToggleButtonGroup.h"
#include "game/widgets/fit/FollowScreen.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

void GridScrollerBase::Initialization() {
  if (Initialized) return;
  _toggleGroup = SceneObject()->Get<ToggleButtonGroup>();
  if (_toggleGroup) _toggleGroup->Initialization();
  // Kept because FitRows overwrites NumberOfCellsPerRow.
  _usualCellsPerRow = NumberOfCellsPerRow;
  if (_tallRowTemplate) {
    // Runs before the list gets its source; Initialized is still false, so FitRows does not
    // rebuild yet.
    FitRows();
    engine::EveryFrame().Subscribe(*this, [this] { FitRows(); });
  }
  Scroller->SetDelegate(*this);
  ComponentUiBase::Initialization();
}

void GridScrollerBase::FitRows() {
  const bool isTall = IsTallWindow();
  const int cells = isTall ? CellsInTallRow() : _usualCellsPerRow;
  if (isTall == _hasTallRows && cells == NumberOfCellsPerRow) return;
  // _rowTemplate is the one in use, so the swap has to go with the change of the flag.
  if (std::exchange(_hasTallRows, isTall) != isTall) std::swap(_rowTemplate, _tallRowTemplate);
  NumberOfCellsPerRow = cells;
  if (Initialized) Scroller->Rebuild();
}

int GridScrollerBase::CellsInTallRow() const {
  constexpr float gap = 8, scrollBar = 12;
  const engine::Ref<engine::ListCell>& row = _hasTallRows ? _rowTemplate : _tallRowTemplate;
  // n cells have n - 1 gaps, hence one gap added on both sides. A template 632 wide with 4 cells
  // gives 160 a cell; a scroller 500 wide has room for 496.5, so 3 fit. The extra half keeps an
  // exact fit from being rounded down.
  const float cell = (row->RectTransform()->Rect().Width + gap) / static_cast<float>(_tallCellsPerRow);
  const float room = Scroller->RectTransform()->Rect().Width - scrollBar + gap + 0.5f;
  return std::clamp(static_cast<int>(room / cell), 1, _tallCellsPerRow);
}

int GridScrollerBase::GetNumberOfCells(engine::ListView&) {
  OptionalParts::SetActive(_emptyObject, EntryCount() == 0);
  // Rounds up: 9 entries at 4 a row make (9 + 3) / 4 = 3 rows, and none make 0.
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
