/*
 * Shows one slot of the edited unit and changes it through EditData.SetCard, with an empty record
 * to take the card out. SetUnit redraws the slot, while SetSelectingCardInPopup puts in the card
 * that the grid has stored.
 */
#include "game/card/deck/unit/EditPopupCardPanel.h"

#include "game/card/deck/DeckData.h"
#include "game/card/deck/IDeckWindow.h"
#include "game/card/detail/CardDetailRunePanel.h"
#include "game/card/parts/SpecialEffectCardIcon.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Cards.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(EditPopupCardPanel);

void EditPopupCardPanel::OnInitialization() {
  UnitCardViewBase::OnInitialization();
  ComponentUiBase::SetParentAndRootAndInitializationUis(*this, {_removeButton, _runePanel, _specialEffectIcon});
  _deckData = DeckWindow().DeckData();
  _deckData->EditData.SetCardMode.Subscribe(*this, [this] { ShowRemoveButton(); });
  OpenDetailOnLongTap(*_removeButton);
  _removeButton->OnEnabledClickAsObservable().Subscribe(
      *this, [this] { _deckData->EditData.SetCard(SlotNumber, CardRecord::New()); });
}

void EditPopupCardPanel::SetUnit(const UnitRecord& unit) {
  // Comes first, as IsEmpty and UserCardData below speak of the card it sets.
  ShowSlotOf(unit);
  _components->SetActive(!IsEmpty());
  _runePanel->SetRuneData(UserCardData);
  SpecialEffectRecord effect =
      _isMainCard && !IsEmpty() ? DeckWindow().FindSpecialEffect(UserCardData->CardId) : SpecialEffectRecord();
  _specialEffectIcon->SetVisible(effect.Has());
  _specialEffectIcon->SetData(effect);
  ShowRemoveButton();
}

void EditPopupCardPanel::ShowRemoveButton() {
  // Hidden while a picked card waits for its slot, so this depends on the mode as well as on the
  // card.
  _removeButton->SetVisible(!IsEmpty() && !_deckData->EditData.SetCardMode.Value());
}

void EditPopupCardPanel::SetSelectingCardInPopup() {
  CardRecord card = _deckData->SelectingUserCardInPopup.Value();
  if (_isMainCard && _deckData->IsSameCharacterInDeck(card)) {
    Common::PopUp()
        .Info("メインドレスのキャラタイプが\n他のユニットと重複するため、このドレスは\nメインドレスに編成できません。")
        .Show();
    // The mode stays on and the slot unchanged, so the picked card remains selected in the grid.
    return;
  }
  _deckData->EditData.SetCardMode.Set(false);
  _deckData->EditData.SetCard(SlotNumber, card);
}
