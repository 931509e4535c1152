#pragma once
#include "game/card/grid/CardThumbnailGridScroller.h"

// Unlike the card list, it begins at the first card whenever the cards arrive.
class FavoriteCardThumbnailGridScroller : public CardThumbnailGridScroller {
public:
  void LoadData() override;
  FIELDS_ON(CardThumbnailGridScroller)
};
