/*
 * Searches for a stronger deck by exchanging one card at a time. The constructor fills a first
 * deck, collects the resting cards and a record of each card that is not stored away, and may
 * change over to the stored deck. Find then tries every record on every open place, and Improve
 * undoes a change that does not help. The result is one that no single exchange betters, which
 * need not be the best of all.
 */
#include "server/deck/DeckAdvice.h"

#include <algorithm>
#include <utility>

#include "game/core/define/Deck.h"
#include "server/core/Call.h"

namespace server {

// Members are initialized in the order of their declaration, so _deck has to read _chosen: the
// parameter has been moved from by then.
DeckAdvice::DeckAdvice(Call& call, Deck chosen, int deckNumber)
    : _call(call), _chosen(std::move(chosen)), _deck(FillDeck(call, _chosen, KindOfDeck(deckNumber))) {
  OnRestingCards::Run(call, KindOfDeck(deckNumber), _restingCards);
  const CardDescriber describe(call);
  for (const OwnedCard& card : call.Mine<CardBox>().Cards) {
    if (!card.IsStored) _records[card.Id] = describe(card);
  }
  // Comes last, because comparing the decks needs the records and the resting cards.
  BeginWithStored(DeckOf(call, deckNumber));
}

void DeckAdvice::BeginWithStored(const Deck& stored) {
  for (size_t place = 0; place < stored.Cards.size(); place++) {
    // The stored deck is a candidate if it is full and has each chosen card in its chosen place.
    // One gap or difference leaves the filled deck.
    if (stored.Cards[place] == 0 || (!IsOpen(place) && stored.Cards[place] != _chosen.Cards[place])) return;
  }
  const int power = Power();
  std::vector<int> others = std::exchange(_deck.Cards, stored.Cards);
  // The stored cards are already in _deck here, so both calls judge them. With equal power the
  // stored deck stays.
  if (!IsAllowed() || Power() < power) _deck.Cards = std::move(others);
}

Deck DeckAdvice::Find() {
  // Each round clears the flag and goes on to another if any exchange succeeded. Every success
  // raises the total power, so no deck comes twice and the search ends.
  for (bool grows = true; std::exchange(grows, false);) {
    for (size_t place = 0; place < _deck.Cards.size(); place++) {
      if (!IsOpen(place)) continue;
      for (auto& [id, record] : _records) grows |= Improve(place, id);
    }
  }
  return _deck;
}

// The card may come from another place, which then takes the one that stands here.
bool DeckAdvice::Improve(size_t place, int userCardId) {
  size_t from = std::ranges::find(_deck.Cards, userCardId) - _deck.Cards.begin();
  const bool isInDeck = from < _deck.Cards.size();
  if (isInDeck && !IsOpen(from)) return false;
  // If the card comes from another unit, the sum of both decides: a gain of 300 here outweighs a
  // loss of 200 there. Within one unit, its power is counted once.
  const bool changesTwoUnits = isInDeck && from / Deck::Slots != place / Deck::Slots;
  auto power = [&] { return PowerOfUnitAt(place) + (changesTwoUnits ? PowerOfUnitAt(from) : 0); };
  // For a card from outside the deck, this is the parameter itself. The swap leaves the replaced
  // card in it, and the same swap again restores the deck.
  int& former = isInDeck ? _deck.Cards[from] : userCardId;
  const int before = power();
  std::swap(_deck.Cards[place], former);
  if (power() > before && IsAllowed()) return true;
  std::swap(_deck.Cards[place], former);
  return false;
}

bool DeckAdvice::IsAllowed() const {
  if (!CanBeDeck(_call, _deck)) return false;
  for (size_t place = 0; place < _deck.Cards.size(); place += Deck::Slots) {
    const int leader = _deck.Cards[place];
    // A resting card may not lead a unit, unless the player has chosen it. Sub cards are not
    // asked.
    if (IsOpen(place) && leader != 0 && _restingCards.contains(_records.at(leader)->CardId)) return false;
  }
  return true;
}

int DeckAdvice::Power() const {
  int power = 0;
  for (size_t place = 0; place < _deck.Cards.size(); place += Deck::Slots) power += PowerOfUnitAt(place);
  return power;
}

int DeckAdvice::PowerOfUnitAt(size_t place) const {
  const int unit = static_cast<int>(place / Deck::Slots) + 1;
  DeckUnitResponse record{.UnitNumber = unit};
  for (int slot = 1; slot <= Deck::Slots; slot++) {
    const int id = _deck.At(unit, slot);
    // Empty slots are left out. A card without a record would make at throw, so the deck must hold
    // just cards from _records.
    if (id != 0) record.CardList.emplace_back().Edit() = {slot, _records.at(id)};
  }
  return Define::Deck::GetUnitDeckPower(Rec<DeckUnitResponse>::New(std::move(record)));
}

}  // namespace server
