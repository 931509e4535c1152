// The player's cards as they are, and the places for them.
#include "engine/math/Numbers.h"
#include "game/core/define/Api.h"
#include "game/net/records/Cards.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/ControlOrder.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Decks.h"
#include "server/core/player/Inventory.h"
#include "server/core/tables/CardRow.h"

namespace server {

namespace {

// Walks the box from its end, because the newest card stands last there and heads the answer.
// Stored cards are passed over.
CardGetUserCardListResponse ListHeldCards(Call& call) {
  CardGetUserCardListResponse answer;
  CardDescriber describe(call);
  const std::vector<OwnedCard>& cards = call.Mine<CardBox>().Cards;
  for (auto card = cards.rbegin(); card != cards.rend(); ++card) {
    if (!card->IsStored) answer.UserCardList.push_back(describe(*card));
  }
  return answer;
}

// Only a card in the player's own box can be shown here; an id that is not in it is refused.
CardGetCardByUserCardIdResponse ShowOwnedCard(Call& call, const CardGetCardByUserCardIdRequest& request) {
  return {DescribeCard(call, call.Mine<CardBox>().Get(request.UserCardId))};
}

// The card need not be owned: one is made for the description and never put into a box. Level and
// limit breaks must go together, so level 80 passes with four limit breaks and is refused with
// three.
CardGetCardByMoukoResponse ShowAnyCard(Call& call, const CardGetCardByMoukoRequest& request) {
  Require(request.MoukoKind == ThingKind::Card, "that is no card");
  // Text that is no number becomes 0, which no card has, so the request is refused like one for an
  // unknown card.
  int cardId = engine::ParseInt(request.MoukoId).value_or(0);
  return {DescribeCard(call.Catalogue,
                       NewCard(call.Catalogue, cardId, {.Level = request.Lv, .LimitBreaks = request.ArousalCount}))};
}

void ProtectCard(Call& call, const CardExecuteCardProtectionRequest& request) {
  call.Edit<CardBox>().Get(request.UserCardId).IsProtected = request.IsProtection;
}

// The list and the storage grow by the same rule. Returns their size after one more purchase; 0: none is left.
int PlacesAfterPurchase(const Catalogue& catalogue, int places) {
  int after = places + catalogue.Number("card.places_step");
  // A purchase is never cut to fit. With a step of 10 and a top of 400, 390 gives 400, but 395
  // gives 0 just as 400 does.
  return after > catalogue.Number("card.most_places") ? 0 : after;
}

template <class Offer, int CardBox::*Places>
Offer OfferPlaces(Call& call) {
  Offer offer{.UserItem = DescribeOwned(call, Things::Jewels(1))};
  int after = PlacesAfterPurchase(call.Catalogue, call.Mine<CardBox>().*Places);
  // The amounts keep their zeros here, which tells the client that nothing more is for sale.
  if (after == 0) return offer;
  offer.ConsumeAmount = call.Catalogue.Number("card.places_price");
  offer.AfterMaxAmount = after;
  offer.AddMaxAmount = call.Catalogue.Number("card.places_step");
  return offer;
}

template <int CardBox::*Places>
void BuyPlaces(Call& call) {
  // The size is worked out again rather than taken from the client, by the same rule that made the
  // offer.
  int after = PlacesAfterPurchase(call.Catalogue, call.Mine<CardBox>().*Places);
  Require(after > 0, "no more places are sold");
  Spend(call, Things::Jewels(call.Catalogue.Number("card.places_price")));
  call.Edit<CardBox>().*Places = after;
}

// {"CardCount": 1000}: that many drawn cards in place of all others, no decks, and both limits at their top.
void ReplaceCards(Call& call, const int& count) {
  // Decks and the favourite name cards by id, so they are emptied along with the box.
  ClearDecks(call);
  CardBox& box = call.Edit<CardBox>();
  box.Cards.clear();
  box.FavoriteId = 0;
  box.StoragePlaces = call.Catalogue.Number("card.most_places");
  // A count above the top widens the list: with 1000 cards and a top of 400 the list gets 1000
  // places and the storage 400.
  box.Places = std::max(box.StoragePlaces, count);
  for (int i = 0; i < count; i++) {
    int cardId = DrawCard(call.Catalogue, call.Dice()).Id;
    AddCard(call, NewCard(call.Catalogue, cardId, {.Level = call.Dice().Between(1, 30)}));
  }
}

const ControlOrder cardCountOrder{"CardCount", ReplaceCards};

const ActionTable cardActions{
    {Define::Api::CardAction::GetUserCardList, ListHeldCards},
    {Define::Api::CardAction::GetCardByUserCardId, ShowOwnedCard},
    {Define::Api::CardAction::GetCardByMouko, ShowAnyCard},
    {Define::Api::CardAction::ExecuteCardProtection, ProtectCard},
    {Define::Api::CardAction::GetMaxAmountExtendInfo,
     OfferPlaces<CardGetMaxAmountExtendInfoResponse, &CardBox::Places>},
    {Define::Api::CardAction::MaxAmountExtend, BuyPlaces<&CardBox::Places>},
    {Define::Api::CardContainerAction::GetMaxAmountExtendInfo,
     OfferPlaces<CardContainerGetMaxAmountExtendInfoResponse, &CardBox::StoragePlaces>},
    {Define::Api::CardContainerAction::MaxAmountExtend, BuyPlaces<&CardBox::StoragePlaces>},
};

}  // namespace

}  // namespace server
