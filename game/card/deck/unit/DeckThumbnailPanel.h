#pragma once
#include "game/card/grid/CardThumbnailPanelBase.h"

// The grid of the unit's popup with its sort and filter.
class DeckThumbnailPanel : public CardThumbnailPanelBase {
public:
  void OnInitialization() override;
  void Reload();
  FIELDS_ON(CardThumbnailPanelBase)
};
