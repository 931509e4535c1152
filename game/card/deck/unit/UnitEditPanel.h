#pragma once
#include "game/card/deck/fwd.h"
#include "game/framework/component/SimplePanel.h"

class EditPopupCardPanel;

// The slots of the unit that is being edited, and the skills of its main card.
class UnitEditPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void OnShow() override;
  // Begins to edit a copy of it.
  void SetDefaultUnit(const UnitRecord& unit);

private:
  void UpdateUnit(const UnitRecord& unit);
  // Null in a full unit.
  engine::Ref<EditPopupCardPanel> FirstEmptySlot() const;

  std::vector<engine::Ref<EditPopupCardPanel>> _cardSlotList;
  engine::Ref<UnitSlotSkillPanel> _unitSkillPanel;
  engine::Ref<DeckData> _deckData;
  FIELDS_ON(SimplePanel, _cardSlotList, _unitSkillPanel)
};
