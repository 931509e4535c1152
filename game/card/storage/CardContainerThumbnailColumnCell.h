#pragma once
#include "game/card/grid/CardThumbnailColumnCellBase.h"

// A card on either side of the storage; one that cannot move says why. A long tap opens its details.
class CardContainerThumbnailColumnCell : public CardThumbnailColumnCellBase {
public:
  void OnInitialization() override;
  void SetData(int dataIndex, const CardCellData& cellData) override;

private:
  void SetDisabled(bool isLimit);

  engine::SubscriptionSlot _limitDisposable;
  FIELDS_ON(CardThumbnailColumnCellBase)
};
