/*
 * Runs the editing of one unit, from a copy to the deck and on to the next unit. OpenUnit keeps a
 * snapshot of the deck's unit and lets the edit panel put another copy into TempUnit, where the
 * changes gather. ApplyCurrentUnit writes the cards of TempUnit back, announces the deck list and
 * compares with the snapshot to learn whether anything was edited. The execute button and both
 * arrows go through it.
 */
#include "game/card/deck/unit/DeckUnitEditPopup.h"

#include "engine/text/Label.h"
#include "game/card/core/CardController.h"
#include "game/card/core/CardHost.h"
#include "game/card/deck/DeckData.h"
#include "game/card/deck/DeckQuery.h"
#include "game/card/deck/IDeckWindow.h"
#include "game/card/deck/unit/DeckThumbnailPanel.h"
#include "game/card/deck/unit/UnitEditPanel.h"
#include "game/card/deck/unit/UnitEditParameterPanel.h"
#include "game/framework/window/WindowBase.h"
#include "game/net/records/Cards.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(DeckUnitEditPopup);

void DeckUnitEditPopup::OnInitialization() {
  _deckData = engine::As<IDeckWindow>(RootWindow)->DeckData();
  InitializationUis({_executeButton, _removeAllButton, _moveLeftButton, _moveRightButton});
  SetParentAndRootAndInitializationUis(*this, {_thumbnailPanel, _unitEditPanel, _unitParameterPanel});
  SubscribeButtons();
}

void DeckUnitEditPopup::SubscribeButtons() {
  _executeButton->OnEnabledClickAsObservable().Subscribe(*this, [this] {
    ApplyCurrentUnit();
    Hide();
  });
  _moveLeftButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { OpenNeighbour(-1); });
  _moveRightButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { OpenNeighbour(1); });
  _removeAllButton->OnEnabledClickAsObservable().Subscribe(
      *this, [this] { _deckData->EditData.SetCard(std::nullopt, CardRecord::New()); });
}

void DeckUnitEditPopup::OnShow() {
  OpenUnit(_deckData->CurrentUnitNumber.Value());
  ShowUis({_executeButton, _removeAllButton, _moveLeftButton, _moveRightButton});
  // The card list is asked for at the first showing; later ones use what is there.
  if (!std::exchange(_hasGotCardList, true)) CardHost::Controller(RootWindow)->GetCardList();
}

void DeckUnitEditPopup::OpenUnit(int unitNumber) {
  _deckData->RefreshEditData();
  // A copy, because ApplyCurrentUnit changes the deck's own unit before CheckEdited compares.
  // Shared with the deck, the snapshot would change along and no edit would be noticed.
  _beforeEditUnitData = engine::DeepCopy(DeckQuery::FindUnit(_deckData->CurrentDeck(), unitNumber));
  _headerText->SetText("ユニット" + std::to_string(unitNumber) + " を編集する");
  _unitEditPanel->SetDefaultUnit(_beforeEditUnitData);
  _unitParameterPanel->SetDefaultParameter(_beforeEditUnitData);
  ShowUis({_unitEditPanel, _unitParameterPanel, _thumbnailPanel});
}

void DeckUnitEditPopup::OpenNeighbour(int step) {
  // Must come before the number changes, as it writes into whichever unit is current.
  ApplyCurrentUnit();
  // Counts from 0 for the remainder and back to 1 after it. With four units, left of 1 gives (1 -
  // 1 - 1 + 4) % 4 + 1 = 4, and right of 4 gives (4 - 1 + 1 + 4) % 4 + 1 = 1. Adding the count
  // keeps the left side from going negative, where % would give a negative result.
  int unitNumber = (_deckData->CurrentUnitNumber.Value() - 1 + step + DeckQuery::UnitCount) % DeckQuery::UnitCount + 1;
  _deckData->CurrentUnitNumber.Set(unitNumber);
  OpenUnit(unitNumber);
}

void DeckUnitEditPopup::ApplyCurrentUnit() {
  UnitRecord unit = _deckData->CurrentUnit();
  if (!unit.Has()) return;
  unit.Edit().CardList = engine::DeepCopy(_deckData->EditData.TempUnit.Value()->CardList);
  _deckData->NotifyDeckList();
  CheckEdited();
}

// A unit that has stayed as it was says nothing of the others.
void DeckUnitEditPopup::CheckEdited() {
  if (DeckQuery::UserCardIds(_beforeEditUnitData) != DeckQuery::UserCardIds(_deckData->EditData.TempUnit.Value()))
    _deckData->EditData.HasEdited.Set(true);
}

void DeckUnitEditPopup::UpdateUi() {
  // Hands the unit being edited back to the panel, not the deck's, so changes not yet accepted
  // survive. The snapshot also stays, and the comparison still goes back to when the unit was
  // opened.
  _unitEditPanel->SetDefaultUnit(_deckData->EditData.TempUnit.Value());
  _thumbnailPanel->Reload();
}
