#pragma once
#include "game/card/deck/unit/UnitCardViewBase.h"

// A slot in the unit's popup, with the card's rune. A tap takes the card out, a long one opens its details.
class EditPopupCardPanel : public UnitCardViewBase {
public:
  engine::Ref<engine::SceneObject> NextFlashObject;  // marks the slot that is filled next

  void OnInitialization() override;
  void SetUnit(const UnitRecord& unit);
  // Takes the card that was tapped in the grid, unless its character leads another unit.
  void SetSelectingCardInPopup();

private:
  void ShowRemoveButton();

  engine::Ref<SimpleButton> _removeButton;
  engine::Ref<CardDetailRunePanel> _runePanel;
  engine::Ref<SpecialEffectCardIcon> _specialEffectIcon;
  engine::Ref<engine::SceneObject> _components;  // what an empty slot goes without
  engine::Ref<DeckData> _deckData;
  FIELDS_ON(UnitCardViewBase, NextFlashObject, _removeButton, _runePanel, _specialEffectIcon, _components)
};
