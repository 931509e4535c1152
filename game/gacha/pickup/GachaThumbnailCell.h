#pragma once
#include "game/card/grid/CardThumbnailColumnCellBase.h"

// One pickup to choose.
class GachaThumbnailCell : public CardThumbnailColumnCellBase {
  FIELDS_ON(CardThumbnailColumnCellBase)
};
