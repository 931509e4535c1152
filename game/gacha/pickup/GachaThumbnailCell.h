#pragma once
#include "game/card/grid/CardThumbnailColumnCellBase.h"

// One pickup to choose. It is no longer chosen when it goes out of sight.
class GachaThumbnailCell : public CardThumbnailColumnCellBase {
  void OnDeactivate() override;
  FIELDS_ON(CardThumbnailColumnCellBase)
};
