/*
 * Prepares the deck data for the choice before a battle, then puts the stage behind it. The panel
 * comes after the deck data, since it requests the decks by the current number when shown.
 */
#include "game/arena/deck/SabbathUnitScreen.h"

#include "game/arena/deck/SabbathUnitSelectPanel.h"
#include "game/card/deck/DeckController.h"
#include "game/card/deck/DeckData.h"

REGISTER(SabbathUnitScreen);

void SabbathUnitScreen::OnInitialization() {
  DeckData& decks = ResetDeckData();
  const OpponentListRecord& list = Data().OpponentListResponse.Value();
  decks.IsSabbathDefenseDeck = false;
  // The opponent list may not have been loaded, and then deck 1 is chosen.
  decks.CurrentDeckNumber.Set(list.Has() ? list->DefaultDeckNumber : 1);
  decks.CurrentDeckScreenKind = DeckData::DeckScreenKind::BeforeBattle;
  SetParentAndRootAndInitializationUis(*this, {_unitSelectPanel});
  SetStage(*Window().DeckController(), Data().UnitScreenBgAssetName);
}

void SabbathUnitScreen::OnShow() {
  SabbathScreenBase::OnShow();
  _unitSelectPanel->Show();
}
