/*
 * Fills the cell through the base class, then shows the unread mark only when there is cell data
 * and it is unread.
 */
#include "game/story/select/dress/EpisodeCardThumbnailColumnCell.h"

#include "game/card/grid/CardThumbnailCellData.h"

REGISTER(EpisodeCardThumbnailColumnCell);

void EpisodeCardThumbnailColumnCell::SetData(int dataIndex, const CardCellData& cellData) {
  CardThumbnailColumnCellBase::SetData(dataIndex, cellData);
  _unreadMark->SetActive(cellData && cellData->Unread);
}
