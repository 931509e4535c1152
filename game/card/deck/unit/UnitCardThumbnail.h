#pragma once
#include "game/card/deck/unit/UnitCardViewBase.h"

// A slot in the deck view. A tap opens its unit, a long one the card's details.
class UnitCardThumbnail : public UnitCardViewBase {
public:
  int UnitNumber = 0;

  void OnInitialization() override;
  void SetUnit(const UnitRecord& unit);
  FIELDS_ON(UnitCardViewBase)
};
