#pragma once
#include "game/card/deck/fwd.h"
#include "game/card/grid/CardThumbnailGridScrollerBase.h"

// All the player's cards, marked for the unit that is being edited. A tap sends one to the first empty slot.
class DeckThumbnailGridScroller : public CardThumbnailGridScrollerBase {
public:
  void OnInitialization() override;
  void LoadData() override;
  void AfterFilter() override;
  void CellViewSelected(const engine::Ref<CardThumbnailColumnCellBase>& cell) override;

private:
  engine::Ref<IDeckWindow> _deckWindow;
  engine::Ref<DeckData> _deckData;
  FIELDS_ON(CardThumbnailGridScrollerBase)
};
