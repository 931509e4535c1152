/*
 * Fills the favourite grid with the complete card list that the window's card data holds at that
 * moment.
 */
#include "game/team/profile/FavoriteCardThumbnailGridScroller.h"

#include "game/card/core/CardHost.h"
#include "game/card/core/ICardListData.h"

REGISTER(FavoriteCardThumbnailGridScroller);

void FavoriteCardThumbnailGridScroller::LoadData() {
  SetCards(CardHost::ListData(RootWindow)->CardList.Value()->UserCardList);
}
