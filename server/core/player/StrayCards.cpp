/*
 * Moves cards whose row the catalogue lacks out of CardBox into a record of their own, and later
 * back again. Decks and the favourite are not touched here and keep the ids of such cards.
 */
#include "server/core/player/StrayCards.h"

#include <algorithm>

#include "server/core/Call.h"
#include "server/core/player/Cards.h"
#include "server/core/tables/CardRow.h"

namespace server {

namespace {

struct StrayCards {
  std::vector<OwnedCard> Cards;
  FIELDS(Cards)
};

}  // namespace

void SetCardsAside(Call& call, std::set<int>& missingRows) {
  auto hasRow = [&](const OwnedCard& card) { return call.Catalogue.Find<CardRow>(card.CardId) != nullptr; };
  // Looks first through Mine, so that the box is edited only if a card has to go.
  if (std::ranges::all_of(call.Mine<CardBox>().Cards, hasRow)) return;
  std::vector<OwnedCard>& cards = call.Edit<CardBox>().Cards;
  // Stable, so the remaining cards keep their order; the strays end up behind them.
  auto strays = std::ranges::stable_partition(cards, hasRow);
  for (OwnedCard& card : strays) {
    card.UserRuneId = 0;  // the player may give it to another one
    missingRows.insert(card.CardId);
  }
  // Replaces what was set aside before, so cards still waiting there have to be taken back first.
  call.Edit<StrayCards>().Cards.assign(strays.begin(), strays.end());
  cards.erase(strays.begin(), strays.end());
}

void TakeCardsBack(Call& call) {
  if (!call.Store.Find<StrayCards>(call.UserId())) return;
  std::vector<OwnedCard>& cards = call.Edit<CardBox>().Cards;
  std::ranges::copy(call.Mine<StrayCards>().Cards, std::back_inserter(cards));
  // The returned cards were appended at the end; this puts them back among the others by id.
  std::ranges::sort(cards, {}, &OwnedCard::Id);
  call.Store.Erase<StrayCards>(call.UserId());
}

}  // namespace server
