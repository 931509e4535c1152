#pragma once
#include "game/card/grid/CardThumbnailColumnCellBase.h"

// A card in the grids of the card list, the exchange and the catalog.
class CardThumbnailColumnCell : public CardThumbnailColumnCellBase {
public:
  void SetData(int dataIndex, const CardCellData& cellData) override;
  // In the exchange: greys a card that cannot go, and at the limit all that are not picked.
  void SetDisabled(bool isLimit);

private:
  engine::SubscriptionSlot _exchangeLimitDisposable;
  engine::SubscriptionSlot _protectionDisposable;
  FIELDS_ON(CardThumbnailColumnCellBase)
};
