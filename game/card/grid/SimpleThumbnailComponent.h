#pragma once
#include "game/card/grid/CardThumbnailColumnCellBase.h"

// A thumbnail outside of any grid. A tap shows the card as that of another player.
class SimpleThumbnailComponent : public CardThumbnailColumnCellBase {
public:
  void OnInitialization() override;
  void OnDeactivate() override;

  FIELDS_ON(CardThumbnailColumnCellBase)
};
