/*
 * Shows the edited unit in its slots and passes a picked card to the first empty one.
 * SetDefaultUnit stores a copy in TempUnit, and UpdateUnit redraws the slots when the edit data
 * announces a unit.
 */
#include "game/card/deck/unit/UnitEditPanel.h"

#include "game/card/deck/DeckData.h"
#include "game/card/deck/IDeckWindow.h"
#include "game/card/deck/unit/EditPopupCardPanel.h"
#include "game/card/skill/UnitSlotSkillPanel.h"
#include "game/framework/window/WindowBase.h"

REGISTER(UnitEditPanel);

void UnitEditPanel::OnInitialization() {
  _deckData = engine::As<IDeckWindow>(RootWindow)->DeckData();
  _unitSkillPanel->Initialization();
  for (int number = 1; auto& slot : _cardSlotList) {
    // Parent, root and number come before Initialization, in which the slot already looks for its
    // deck window.
    slot->SetParentAndRoot(*this);
    slot->SlotNumber = number++;
    slot->Initialization();
  }
  _deckData->EditData.OpenUnitAsObservable().Subscribe(*this, [this](const UnitRecord& unit) { UpdateUnit(unit); });
  _deckData->EditData.SetCardMode.Changes().Subscribe(*this, [this](bool isOn) {
    // With all slots full, the picked card goes nowhere.
    if (auto slot = FirstEmptySlot(); slot && isOn) slot->SetSelectingCardInPopup();
  });
}

void UnitEditPanel::OnShow() { _unitSkillPanel->Show(); }

void UnitEditPanel::SetDefaultUnit(const UnitRecord& unit) {
  _deckData->EditData.TempUnit.SetForced(engine::DeepCopy(unit));
}

void UnitEditPanel::UpdateUnit(const UnitRecord& unit) {
  for (auto& slot : _cardSlotList) slot->SetUnit(unit);
  _unitSkillPanel->SetData(unit, true);
  // Asked after the slots have their new cards. In a full unit it is empty, equals no slot and so
  // leaves all the markers off.
  engine::Ref<EditPopupCardPanel> next = FirstEmptySlot();
  for (auto& slot : _cardSlotList) slot->NextFlashObject->SetActive(slot == next);
}

engine::Ref<EditPopupCardPanel> UnitEditPanel::FirstEmptySlot() const {
  for (auto& slot : _cardSlotList) {
    if (slot->IsEmpty()) return slot;
  }
  return {};
}
