// Cards that leave the list or were never in it: the exchange, the storage and the catalog.
#include "game/core/define/Api.h"
#include "game/core/define/Card.h"
#include "game/net/records/Cards.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Decks.h"
#include "server/core/player/Inventory.h"
#include "server/core/tables/CardRow.h"

namespace server {

namespace {

// What one card of a rarity is worth in the exchange.
struct CardExchangeRow {
  RarityKind Id{};
  int Bells = 0, Medals = 0;  // the medals are those of the card's character
  FIELDS(Id, Bells, Medals)
};
const Table<CardExchangeRow> cardExchangeTable("card/exchange");

std::vector<Thing> ExchangeValueOf(const Catalogue& catalogue, const CardRow& card) {
  const CardExchangeRow& row = catalogue.Get<CardExchangeRow>(card.Rarity);
  return {Things::Bells(row.Bells), Things::Of(ThingKind::Medal, card.Character, row.Medals)};
}

CardGetExchangeInfoResponse ListExchangeValues(Call& call) {
  CardGetExchangeInfoResponse answer;
  // The value depends only on rarity and character, so one entry for each such pair stands for all
  // the cards that share it.
  std::set<std::pair<RarityKind, CharacterKind>> listed;
  for (const CardRow& card : call.Catalogue.All<CardRow>()) {
    if (!listed.emplace(card.Rarity, card.Character).second) continue;
    answer.ExchangeItemList.emplace_back().Edit() = {card.Rarity, card.Character,
                                                     Describe(call.Catalogue, ExchangeValueOf(call.Catalogue, card))};
  }
  return answer;
}

// A card that is named twice is unknown the second time.
void ExchangeCards(Call& call, const CardExchangeRequest& request) {
  // Counts the ids as they were sent, before any card is looked up.
  Require(std::ssize(request.UserCardIds) <= Define::Card::ExchangeLimitCount, "too many cards at once");
  for (int id : request.UserCardIds) {
    const OwnedCard& card = call.Mine<CardBox>().Get(id);
    Require(!card.IsStored, "the card is in the storage");
    // Worked out before the removal, because the card refers into the box and must not be read
    // once it is gone.
    std::vector<Thing> value = ExchangeValueOf(call.Catalogue, call.Catalogue.Get<CardRow>(card.CardId));
    RemoveCard(call, id);
    Grant(call, value);
  }
}

// Newest first.
template <class Answer>
Answer ListBothSides(Call& call) {
  Answer answer;
  const CardDescriber describe(call);
  const std::vector<OwnedCard>& cards = call.Mine<CardBox>().Cards;
  // One pass from the end of the box fills both lists, so each of them keeps the same order.
  for (auto card = cards.rbegin(); card != cards.rend(); ++card)
    (card->IsStored ? answer.UserContainerCardList : answer.UserCardList).push_back(describe(*card));
  return answer;
}

// Moves cards either way by turning their mark; they keep their place in the box. Pushing and
// pulling differ in two points: only a card to be stored must be free, and each way has its own
// limit.
void SetStored(Call& call, const std::vector<int>& ids, bool isStored) {
  Require(std::ssize(ids) <= Define::CardContainer::Const::MaxSelectableCard, "too many cards at once");
  CardBox& box = call.Edit<CardBox>();
  // Gathered once for all ids, before the first card is moved.
  const std::set<int> inDecks = CardsInDecks(call);
  for (int id : ids) {
    // This also refuses an id that is named twice, since the first turn has already put the card
    // on the wanted side.
    Require(box.Get(id).IsStored != isStored, "the card is there already");
    Require(!isStored || (!inDecks.contains(id) && box.FavoriteId != id), "the card is in use");
    // A hidden deck does not hold a card back as the others do; the card is taken out of it
    // instead.
    if (isStored) LeaveHiddenDecks(call, id);
    box.Get(id).IsStored = isStored;
  }
  // Judged after all have moved, against the final count. A storage of 110 places may end with
  // exactly 110 cards, and one more refuses the request.
  Require(isStored ? box.StoredCount() <= box.StoragePlaces : box.FreePlaces() >= 0, "there is no place for them");
}

// Answers with both lists, because a move changes the two at once.
CardContainerPushResponse PushCards(Call& call, const CardContainerPushRequest& request) {
  SetStored(call, request.UserCardIds, true);
  return ListBothSides<CardContainerPushResponse>(call);
}

CardContainerPullResponse PullCards(Call& call, const CardContainerPullRequest& request) {
  SetStored(call, request.UserCardContainerIds, false);
  return ListBothSides<CardContainerPullResponse>(call);
}

// Each at its highest level without a limit break, as the client asks for the other stages.
CardGetCatalogResponse ListCatalog(Call& call) {
  CardGetCatalogResponse answer;
  for (const CardRow& row : call.Catalogue.All<CardRow>()) {
    // Made for the description only and never added to the player's box.
    OwnedCard card = NewCard(call.Catalogue, row.Id, {.Level = row.TopLevel(call.Catalogue, 0)});
    answer.Cards.emplace_back().Edit() = {.Card = DescribeCard(call.Catalogue, card),
                                          .HasCard = call.Mine<CardBox>().HasEverOwned(row.Id),
                                          .HasVoice = !row.Line.empty()};
  }
  return answer;
}

const ActionTable cardKeepingActions{
    {Define::Api::CardAction::GetExchangeInfo, ListExchangeValues},
    {Define::Api::CardAction::Exchange, ExchangeCards},
    {Define::Api::CardContainerAction::GetUserContainerCardList, ListBothSides<CardContainerGetListResponse>},
    {Define::Api::CardContainerAction::ContainerPush, PushCards},
    {Define::Api::CardContainerAction::ContainerPull, PullCards},
    {Define::Api::CardAction::GetCatalog, ListCatalog},
};

}  // namespace

}  // namespace server
