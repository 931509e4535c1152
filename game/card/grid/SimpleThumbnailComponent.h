#pragma once
#include "game/card/grid/CardThumbnailColumnCellBase.h"

// A thumbnail outside of any grid. A tap shows the card as that of another player.
class SimpleThumbnailComponent : public CardThumbnailColumnCellBase {
public:
  void OnInitialization() override;
  void OnDeactivate() override;
  // For a card of which the server tells no more.
  void SetSummary(int dataIndex, const CorvaneServer::CardUserCardNoDetailResponse& card);

  FIELDS_ON(CardThumbnailColumnCellBase)
};
