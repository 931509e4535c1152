#pragma once
#include "game/card/grid/CardThumbnailGridScrollerBase.h"

class CardExchangeData;

// The player's cards; a tap shows one and picks it or lets it go. What a filter hides is no longer picked.
class CardExchangeThumbnailGridScroller : public CardThumbnailGridScrollerBase {
public:
  void OnInitialization() override;
  void LoadData() override;
  void AfterFilter() override;
  bool IsEnableCell(const CardRecord& card) override;
  void CellViewSelected(const engine::Ref<CardThumbnailColumnCellBase>& cell) override;
  CardRecords GetMultipleSelectedCardList() const;

private:
  // Null when the grid does not show the selected card.
  CardCellData SelectingEntry() const;
  void FollowProtection();
  void CountPicks();

  engine::Ref<CardExchangeData> _cardExchangeData;
  FIELDS_ON(CardThumbnailGridScrollerBase)
};
