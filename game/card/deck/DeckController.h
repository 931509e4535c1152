#pragma once
#include "game/card/deck/DeckApi.h"
#include "game/card/deck/DeckWorldController.h"
#include "game/net/records/Kinds.h"
#include "game/raid/TeamRaidApi.h"

// Loads, edits and saves the decks of a window, and puts their main cards on the stage. It is ready when no character
// is on her way any more, and when a load has brought no deck to show.
class DeckController : public DeckWorldController {
public:
  using DeckKindList = std::vector<CorvaneServer::DeckKind>;

  // Without kinds, all. Callbacks never come after a failure. The first leaves the answer to its caller.
  ApiCall<CorvaneServer::DeckGetDeckListResponse> GetDeckList(const DeckKindList& kinds,
                                                              std::optional<int> deckNumber = {});
  ApiCall<CorvaneServer::DeckGetDeckListResponse> GetDeckListWithUpdate(const DeckKindList& kinds,
                                                                        std::optional<int> deckNumber = {},
                                                                        engine::Callback callback = {});

  // As the loaded state and as the working copy.
  void TakeDeckList(const DeckListRecord& list);
  // The current deck, under its own number or another. None when nothing was sent: a start screen has nothing to save
  // of an emptied deck, and its callback comes at once.
  std::optional<ApiCall<>> SaveDeck(engine::Callback callback = {}, std::optional<int> deckNumber = {});
  std::optional<ApiCall<>> SaveDeckWithGetList(engine::Callback callback = {});
  // For a start screen that closes, which has no button to save with. Its data may be closing too.
  void SaveEdits(const DeckData& data) const;
  // Goes on at once, or when the player agrees to lose what is not saved.
  void ConfirmLoss(engine::Callback goOn) const;
  // A defence deck needs a main card; the player reads that.
  void TrySaveDeck(engine::Callback onSuccess, engine::Callback onFailure = {});

  // These change the working copy only.
  void ExecuteRemoveAllCard();
  void ExecuteDeckCopy(int originalDeckNumber);
  void GetRecommendedDeck();

  void ExecuteChangeDeckName(const std::string& name);
  // After a change of runes: the cards in the decks take the values of those in the card list.
  void UpdateTempDataAndLocalDeckDataWithGetCardList();
  void GetLimitedCardIdList();

private:
  IDeckWindow& Window() const;
  DeckData& Data() const;
  bool CheckSavable(engine::Callback onFailure);
  void RequestRecommendedDeck(const DeckRecord& deck);
  void TakeRecommendedDeck(int deckNumber, const DeckRecord& deck);
  void TakeDeckName(int deckNumber, const std::string& name);

  DeckApi _deckApi;
  TeamRaidApi _teamRaidApi;
  DeckKindList _currentDeckKindList;
  FIELDS_ON(DeckWorldController)
};
