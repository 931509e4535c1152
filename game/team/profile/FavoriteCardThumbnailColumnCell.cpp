/*
 * Adds a favourite mark to the grid's card cell, comparing the card with the held profile whenever
 * the cell is filled.
 */
#include "game/team/profile/FavoriteCardThumbnailColumnCell.h"

#include "game/framework/window/WindowBase.h"
#include "game/team/profile/MyProfileData.h"

REGISTER(FavoriteCardThumbnailColumnCell);

void FavoriteCardThumbnailColumnCell::SetData(int dataIndex, const CardCellData& cellData) {
  // The base goes first, since UserCardData is read below.
  CardThumbnailColumnCell::SetData(dataIndex, cellData);
  int favoriteId = RootWindow->GetData<MyProfileData>()->Profile()->FavoriteCard->UserCardId;
  _settingIcon->SetActive(cellData && UserCardData->UserCardId == favoriteId);
}
