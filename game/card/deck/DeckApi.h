/*
 * Declares the deck actions of the server as stateless calls, each returning an ApiCall to which
 * the caller attaches its handlers. DeckController holds one and is where the answers are worked
 * into the deck data.
 */
#pragma once
#include "game/net/ApiBase.h"
#include "game/net/records/Decks.h"

class DeckApi : public ApiBase {
public:
  ApiCall<CorvaneServer::DeckGetDeckListResponse> GetDeckList(
      const CorvaneServer::DeckGetDeckListRequest& request) const;
  ApiCall<> Save(const CorvaneServer::DeckSaveRequest& request) const;
  ApiCall<CorvaneServer::DeckGetRecommendedDeckResponse> GetRecommendedDeck(
      const CorvaneServer::DeckGetRecommendedDeckRequest& request) const;
  ApiCall<> ExecuteChangeDeckName(const CorvaneServer::DeckExecuteChangeDeckNameRequest& request) const;

  // No screen posts these: such edits are made on the working copy and saved.
  ApiCall<> ExecuteSetCard(const CorvaneServer::DeckUnitSlotItemRequest& request) const;
  // Takes the same request type as Save: a deck number with its units.
  ApiCall<> ExecuteDeckCopy(const CorvaneServer::DeckSaveRequest& request) const;
  ApiCall<> ExecuteRemoveAllCard(const CorvaneServer::DeckGetAllCardRemovedDeckRequest& request) const;
  ApiCall<> GetLendUnitList() const;
  ApiCall<> SetSabbathDefenseDeck(const CorvaneServer::DeckSetSabbathDefenseDeckRequest& request) const;
};
