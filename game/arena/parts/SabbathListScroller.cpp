#include "game/arena/parts/SabbathListScroller.h"

REGISTER(SabbathListScroller);

void SabbathListScroller::Refresh() {
  RowScroller::Refresh();
  _emptyObject->SetActive(_rowCount == 0);
}
