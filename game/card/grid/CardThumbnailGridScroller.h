#pragma once
#include "game/card/grid/CardThumbnailGridScrollerBase.h"

// The cards of a window that lists them, one of which is selected as long as there is any.
class CardThumbnailGridScroller : public CardThumbnailGridScrollerBase {
public:
  void OnInitialization() override;

  void LoadData() override;
  void AfterFilter() override;
  void NotifySelecting() override;
  void CellViewSelected(const engine::Ref<CardThumbnailColumnCellBase>& cell) override;

private:
  bool IsShownInWindow() const;
  // Null when the grid does not hold that card.
  CardCellData SelectingEntry() const;

  engine::Ref<ICardListData> _cardData;
  FIELDS_ON(CardThumbnailGridScrollerBase)
};
