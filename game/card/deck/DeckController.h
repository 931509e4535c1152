#pragma once
#include <array>
#include "game/card/deck/DeckApi.h"
#include "game/card/deck/fwd.h"
#include "game/framework/component/ControllerBase.h"
#include "game/net/records/Kinds.h"
#include "game/raid/TeamRaidApi.h"

class ClientFacialPuppet;

// Loads, edits and saves the decks of a window, and puts their main cards on the stage. It is ready when no character
// is on her way any more, and when a load has brought no deck to show.
class DeckController : public ControllerBase {
public:
  using DeckKindList = std::vector<CorvaneServer::DeckKind>;

  void OnClose() override;

  // Made at first use.
  engine::Ref<::DeckWorld> DeckWorld();
  void HideWorld();

  // Without kinds, all. Callbacks never come after a failure. The first leaves the answer to its caller.
  ApiCall<CorvaneServer::DeckGetDeckListResponse> GetDeckList(const DeckKindList& kinds,
                                                              std::optional<int> deckNumber = {});
  ApiCall<CorvaneServer::DeckGetDeckListResponse> GetDeckListWithUpdate(const DeckKindList& kinds,
                                                                        std::optional<int> deckNumber = {},
                                                                        engine::Callback callback = {});

  // The current deck, under its own number or another. None when nothing was sent.
  std::optional<ApiCall<>> SaveDeck(engine::Callback callback = {}, std::optional<int> deckNumber = {});
  std::optional<ApiCall<>> SaveDeckWithGetList(engine::Callback callback = {});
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

  // Units count from 1. The latest wish for a place wins.
  void UpdatePuppet(int unitNumber, CorvaneServer::CharacterKind character, std::string costumeId, int arousal);
  void ClearPuppet(int unitNumber);
  void ClearAllPuppet();

private:
  struct Look {
    CorvaneServer::CharacterKind Character{};
    std::string CostumeId;
    int Arousal = 0;
    bool operator==(const Look&) const = default;
  };

  struct PuppetPlace {
    std::shared_ptr<ClientFacialPuppet> Puppet;
    Look Wanted;
    int Request = 0;  // the one that it waits for; 0: none
  };

  IDeckWindow& Window() const;
  DeckData& Data() const;
  void TakeDeckList(const DeckListRecord& list);
  bool CheckSavable(engine::Callback onFailure);
  void RequestRecommendedDeck(const DeckRecord& deck);
  void TakeRecommendedDeck(int deckNumber, const DeckRecord& deck);
  void TakeDeckName(int deckNumber, const std::string& name);
  void PlacePuppet(int unitNumber, int request, const std::shared_ptr<ClientFacialPuppet>& puppet);
  void UpdateReadiness();

  engine::Ref<::DeckWorld> _deckWorldTemplate, _deckWorld;
  DeckApi _deckApi;
  TeamRaidApi _teamRaidApi;
  std::array<PuppetPlace, 4> _places;
  int _lastRequest = 0;
  DeckKindList _currentDeckKindList;
  FIELDS_ON(ControllerBase, _deckWorldTemplate)
};
