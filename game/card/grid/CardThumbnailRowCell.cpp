/*
 * Spreads a stretch of the card list over the cells of one row.
 */
#include "game/card/grid/CardThumbnailRowCell.h"

#include "game/card/grid/CardThumbnailColumnCellBase.h"

REGISTER(CardThumbnailRowCell);

void CardThumbnailRowCell::SetData(const CardCellDataList& list, int startingIndex, int count) {
  // With 10 cards, 4 to a row and a start of 8, end is min(12, 10) = 10: two cells show cards 8
  // and 9, the rest get null and hide.
  const int end = std::min(startingIndex + count, static_cast<int>(list.size()));
  for (int index = startingIndex; auto& cell : ColumnCells) {
    bool hasCard = index < end;
    cell->SetData(hasCard ? index : 0, hasCard ? list[index] : nullptr);
    cell->SetVisible(hasCard);
    index++;
  }
}

void CardThumbnailRowCell::RefreshCellView() {
  for (auto& cell : ColumnCells) cell->RefreshCellView();
}
