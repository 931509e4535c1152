/*
 * Lets the player edit the defence deck and try it out. Showing the panel requests the decks, and
 * after a test the tested units are laid over the saved defence before DeckController gets the
 * list. A test goes the other way: the deck is saved under the test number, the data of the test
 * battle is fetched, and the unit screen opens with the test flag set.
 */
#include "game/arena/deck/SabbathDefenseDeckPanel.h"

#include "game/card/deck/DeckController.h"
#include "game/card/deck/DeckData.h"
#include "game/card/deck/DeckQuery.h"
#include "game/core/define/Deck.h"
#include "game/quest/deck/QuestDeckViewPanel.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(SabbathDefenseDeckPanel);

void SabbathDefenseDeckPanel::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_deckViewPanel, _testBattleButton});
  // Keeps the button in step with the decks: a deck without a main card cannot be tested.
  Window().DeckData()->DeckGetDeckListResponse.Subscribe(
      *this, [this] { _testBattleButton->SetInteractable(Window().DeckData()->HasAnyMainCardInCurrentDeck()); });
  _testBattleButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { engine::Start(*this, StartTest()); });
}

void SabbathDefenseDeckPanel::OnShow() {
  using CorvaneServer::DeckKind;
  // The defence screen becomes ready with DeckController, so a failed request has to set that mark
  // too, or the screen would go on waiting.
  Window()
      .DeckController()
      ->GetDeckList({DeckKind::Default, DeckKind::Sabbath}, Define::Deck::DefenseDeckNumber)
      .OnAnswer(*this, [this](const DeckListRecord& list) { TakeDeckList(list); })
      .OnFailed(*this, [this] { Window().DeckController()->SetIsReady(true); });
  ShowUis({_deckViewPanel, _testBattleButton});
}

void SabbathDefenseDeckPanel::TakeDeckList(const DeckListRecord& list) {
  // Has to come before the controller takes the list, because it changes a deck inside that list.
  if (Data().IsInDefenseDeckTest) RestoreTestedDeck(list->DeckList);
  Window().DeckController()->TakeDeckList(list);
}

void SabbathDefenseDeckPanel::RestoreTestedDeck(const DeckRecords& decks) {
  DeckRecord tested = DeckQuery::FindDeck(decks, Define::Deck::DefenseTestDeckNumber);
  DeckRecord saved = DeckQuery::FindDeck(decks, Define::Deck::DefenseDeckNumber);
  // With an empty test deck, or no saved defence to lay it over, the list stays as it came.
  if (DeckQuery::CardCount(tested) == 0 || !saved.Has()) return;
  bool differs = DeckData::IsSameDeck(saved, tested);
  Window().DeckData()->EditData.HasEdited.Set(differs);
  // A deep copy, so that later edits of the defence do not change the test deck as well.
  saved.Edit().UnitList = engine::DeepCopy(tested->UnitList);
}

engine::Routine SabbathDefenseDeckPanel::StartTest() {
  Hold lock = Hold::Button(_testBattleButton);
  bool wasEdited = Window().DeckData()->EditData.HasEdited.Value();
  std::optional<ApiCall<>> save = Window().DeckController()->SaveDeck({}, Define::Deck::DefenseTestDeckNumber);
  if (!save) co_return;
  co_await *save;
  // The defence itself is as unsaved as before, should the test not come about.
  Window().DeckData()->EditData.HasEdited.Set(wasEdited);
  co_await Controller().GetMyTestBattleData();
  // Set before the screen loads, whose panel chooses its texts and the stamina shown by this flag.
  Data().IsInDefenseDeckTest = true;
  Window().LoadUnitScreen();
}
