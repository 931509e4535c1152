/*
 * Passes an item to the row's optional cell and shades alternate rows when the list refreshes
 * them.
 */
#include "game/widgets/list/CorvaneCellViewBase.h"

#include "engine/ui/Image.h"
#include "game/widgets/item/ClientMoukoCell.h"

void CorvaneCellViewBase::SetMouko(const ClientMouko& mouko) {
  if (!ClientMoukoCell) return;
  ClientMoukoCell->Initialization();
  ClientMoukoCell->SetMouko(mouko);
}

void CorvaneCellViewBase::SetCellColorWithDataIndex() {
  if (!_alternatedBackGround) return;
  // Rows 0, 2, 4 are shaded. The others are cleared explicitly, since a reused cell may still have
  // the shade.
  bool isShaded = _isAlternateColor && CellIndex() % 2 == 0;
  _alternatedBackGround->SetColor(isShaded ? _alternateWhite : engine::Color::Clear());
}

REGISTER(CorvaneCellViewBase);
