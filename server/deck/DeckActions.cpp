// The player's decks; what a deck may hold stands in core/player/Decks.h.
#include "game/core/define/Api.h"
#include "game/net/records/Decks.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/player/Decks.h"
#include "server/core/tables/TypedText.h"
#include "server/deck/DeckAdvice.h"

namespace server {

namespace {

// In UTF-16 units: twelve kana fit, a thirteenth does not.
constexpr int DeckNameUnits = 12;

// The client words the name of a deck that has none; it puts the number before any other.
Rec<DeckResponse> DescribeOwnDeck(Call& call, int number, const Deck& deck) {
  Rec<DeckResponse> record = DescribeDeck(call, number, deck);
  // A Sabbath deck keeps the name that DescribeDeck gave it; the others show the stored one, even
  // if it is empty.
  if (record->DeckKind != DeckKind::Sabbath) record.Edit().DeckName = deck.Name;
  return record;
}

// The stored deck with the cards of a request.
Deck DeckWithCards(Call& call, int number, const std::vector<Rec<DeckUnitItemRequest>>& units) {
  // Begins with no cards and takes over just the name, since a request carries none. A slot that
  // the request leaves out is thus emptied, and saving cards does not lose the name.
  Deck deck{.Name = DeckOf(call, number).Name};
  for (const auto& unit : units) {
    for (const auto& slot : unit->DeckUnitSlotList) deck.At(unit->UnitNumber, slot->UnitSlotNumber) = slot->UserCardId;
  }
  return deck;
}

DeckGetDeckListResponse ListDecks(Call& call, const DeckGetDeckListRequest& request) {
  DeckGetDeckListResponse answer;
  for (DeckKind kind : engine::EnumValues<DeckKind>()) {
    // An empty list asks for all kinds. The answer follows the order of the enum, whatever the
    // order of the request.
    if (!request.DeckKindList.empty() && std::ranges::count(request.DeckKindList, kind) == 0) continue;
    for (int number : DeckNumbers(kind)) answer.DeckList.push_back(DescribeOwnDeck(call, number, DeckOf(call, number)));
  }
  return answer;
}

void StoreDeck(Call& call, const DeckSaveRequest& request) {
  SaveDeck(call, request.DeckNumber, DeckWithCards(call, request.DeckNumber, request.DeckUnitList));
}

DeckGetRecommendedDeckResponse RecommendDeck(Call& call, const DeckGetRecommendedDeckRequest& request) {
  // Works on the cards as the request has them, which may differ from the stored deck. The result
  // goes back to the client without being saved.
  Deck deck =
      DeckAdvice(call, DeckWithCards(call, request.DeckNumber, request.DeckUnitList), request.DeckNumber).Find();
  return {DescribeOwnDeck(call, request.DeckNumber, deck)};
}

void RenameDeck(Call& call, const DeckExecuteChangeDeckNameRequest& request) {
  // An empty text passes too and takes the deck's name away, so that the client words one again.
  Require(IsFitText(call.Catalogue, request.Text, DeckNameUnits), "a deck cannot bear that name");
  // SaveDeck takes a whole deck, so the stored one is copied and its cards go back unchanged with
  // the new name.
  Deck deck = DeckOf(call, request.DeckNumber);
  deck.Name = request.Text;
  SaveDeck(call, request.DeckNumber, deck);
}

const ActionTable deckActions{
    {Define::Api::DeckAction::GetDeckList, ListDecks},
    {Define::Api::DeckAction::Save, StoreDeck},
    {Define::Api::DeckAction::GetRecommendedDeck, RecommendDeck},
    {Define::Api::DeckAction::ExecuteChangeDeckName, RenameDeck},
};

}  // namespace

}  // namespace server
