/*
 * Sends each deck action to the server as one post of its request under the matching
 * Define::Api::DeckAction entry. Nothing is kept, checked or changed here, so what to do with an
 * answer or a failure is up to the caller.
 */
#include "game/card/deck/DeckApi.h"

#include "game/core/define/Api.h"
#include "game/net/Server.h"

ApiCall<CorvaneServer::DeckGetDeckListResponse> DeckApi::GetDeckList(
    const CorvaneServer::DeckGetDeckListRequest& request) const {
  return Server().Post(Define::Api::DeckAction::GetDeckList, request);
}

// The answer carries no deck, so the caller has to update its own lists, as
// DeckController::SaveDeck does.
ApiCall<> DeckApi::Save(const CorvaneServer::DeckSaveRequest& request) const {
  return Server().Post(Define::Api::DeckAction::Save, request);
}

ApiCall<CorvaneServer::DeckGetRecommendedDeckResponse> DeckApi::GetRecommendedDeck(
    const CorvaneServer::DeckGetRecommendedDeckRequest& request) const {
  return Server().Post(Define::Api::DeckAction::GetRecommendedDeck, request);
}

// Expects the text and the text id that the inspection returned, so the inspection comes first.
ApiCall<> DeckApi::ExecuteChangeDeckName(const CorvaneServer::DeckExecuteChangeDeckNameRequest& request) const {
  return Server().Post(Define::Api::DeckAction::ExecuteChangeDeckName, request);
}

ApiCall<> DeckApi::ExecuteSetCard(const CorvaneServer::DeckUnitSlotItemRequest& request) const {
  return Server().Post(Define::Api::DeckAction::ExecuteSetCard, request);
}

ApiCall<> DeckApi::ExecuteDeckCopy(const CorvaneServer::DeckSaveRequest& request) const {
  return Server().Post(Define::Api::DeckAction::ExecuteDeckCopy, request);
}

ApiCall<> DeckApi::ExecuteRemoveAllCard(const CorvaneServer::DeckGetAllCardRemovedDeckRequest& request) const {
  return Server().Post(Define::Api::DeckAction::ExecuteRemoveAllCard, request);
}

// The one action without a request body.
ApiCall<> DeckApi::GetLendUnitList() const { return Server().Post(Define::Api::DeckAction::GetLendUnitList); }

ApiCall<> DeckApi::SetSabbathDefenseDeck(const CorvaneServer::DeckSetSabbathDefenseDeckRequest& request) const {
  return Server().Post(Define::Api::DeckAction::SetSabbathDefenseDeck, request);
}
