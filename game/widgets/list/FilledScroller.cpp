/*
 * Reloads the list and shows the optional empty object exactly while there are no rows.
 */
#include "game/widgets/list/FilledScroller.h"

void FilledScroller::Refresh() {
  RowScroller::Refresh();
  if (_emptyObject) _emptyObject->SetActive(_rowCount == 0);
}
