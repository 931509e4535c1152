/*
 * Ties a source of rows to the list on the same object. Initialization has to come before Refresh,
 * as it finds the Scroller; from then on the list asks for sizes and cells, and the subclass fills
 * them.
 */
#include "game/widgets/list/RowScroller.h"

#include "game/widgets/list/CorvaneEnhancedScroller.h"

void RowScroller::Initialization() {
  // A repeated call would set the delegate again, so it ends here.
  if (Initialized) return;
  Scroller = SceneObject()->Get<CorvaneEnhancedScroller>();
  Scroller->SetDelegate(*this);
  ComponentUiBase::Initialization();
}

void RowScroller::Refresh() { Scroller->ReloadData(); }

float RowScroller::GetCellViewSize(engine::ListView&, int) { return CellTemplate()->RectTransform()->Rect().Height; }

engine::Ref<engine::ListCell> RowScroller::GetCellView(engine::ListView& list, int dataIndex, int) {
  // TakeCell may hand back a used cell, so FillCell has to set everything that differs between
  // rows.
  engine::Ref<engine::ListCell> cell = list.TakeCell(CellTemplate());
  FillCell(*cell, dataIndex);
  return cell;
}
