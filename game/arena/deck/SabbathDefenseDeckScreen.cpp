/*
 * Prepares the shared deck data for editing the defence deck and shows the panel for it. The deck
 * data is reset and filled before the panel is initialized, because the panel subscribes to it
 * there.
 */
#include "game/arena/deck/SabbathDefenseDeckScreen.h"

#include "game/arena/deck/SabbathDefenseDeckPanel.h"
#include "game/card/deck/DeckController.h"
#include "game/card/deck/DeckData.h"
#include "game/card/deck/DeckWorld.h"
#include "game/core/define/Deck.h"

REGISTER(SabbathDefenseDeckScreen);

void SabbathDefenseDeckScreen::OnInitialization() {
  DeckData& decks = ResetDeckData();
  decks.IsSabbathDefenseDeck = true;
  decks.CurrentDeckNumber.Set(Define::Deck::DefenseDeckNumber);
  decks.CurrentDeckScreenKind = DeckData::DeckScreenKind::Edit;
  SetParentAndRootAndInitializationUis(*this, {_unitSelectPanel});
  // There is no picture to wait for through SetStage here, so the screen takes its readiness from
  // the controller that loads the decks.
  Window().DeckController()->IsReadyAsObservable().Subscribe(*this, [this] { SetIsReady(true); });
}

void SabbathDefenseDeckScreen::OnShow() {
  SabbathScreenBase::OnShow();
  Window().DeckController()->DeckWorld()->SetDeckBackground();
  _unitSelectPanel->Show();
}
