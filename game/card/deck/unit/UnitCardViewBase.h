#pragma once
#include "game/card/deck/fwd.h"
#include "game/card/grid/CardThumbnailColumnCellBase.h"

class UnitCharacterBonus;
class UnitElementBonus;

// One slot of a unit: its card or the empty place, and in a sub slot the marks of the bonuses that it earns.
class UnitCardViewBase : public CardThumbnailColumnCellBase {
public:
  int SlotNumber = 0;

  void OnInitialization() override;
  bool IsEmpty() const { return CellData == nullptr; }

protected:
  IDeckWindow& DeckWindow() const;
  void ShowSlotOf(const UnitRecord& unit);
  void OpenDetailOnLongTap(Corvane::Framework::StateButtonBase& button);

  bool _isMainCard = false;

private:
  void ShowBonuses(const CardRecord& card, const CardRecord& mainCard);

  engine::Ref<UnitElementBonus> _elementBonus;  // a main slot needs neither
  engine::Ref<UnitCharacterBonus> _characterBonus;
  FIELDS_ON(CardThumbnailColumnCellBase, _isMainCard, _elementBonus, _characterBonus)
};
