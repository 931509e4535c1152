#pragma once
#include "game/card/grid/CardThumbnailColumnCellBase.h"
#include "game/rune/fwd.h"

// One of the player's cards beside a rune. A tap opens its details.
class RuneCardThumbnail : public CardThumbnailColumnCellBase {
public:
  void OnInitialization() override;

  void SetCard(const CardRecord& card);
  // Hides for a rune that is not worn, and for a card without a picture.
  void SetWearerOf(const RuneRecord& rune);

private:
  void OpenDetail();

  bool _isWhole = false;  // a rune names its card without the details
  FIELDS_ON(CardThumbnailColumnCellBase)
};
