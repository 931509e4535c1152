#pragma once
#include <set>
#include <string>
#include <vector>

#include "engine/reflect/Fields.h"
#include "game/net/records/Decks.h"
#include "server/core/Hook.h"

namespace server {

struct Deck {
  static constexpr int Units = 4, Slots = 5, MainSlot = 1;

  std::string Name;                                          // empty: the usual one
  std::vector<int> Cards = std::vector<int>(Units * Slots);  // user card ids, unit by unit; 0: an empty slot

  // Both count from 1; others are refused.
  int& At(int unit, int slot);
  int At(int unit, int slot) const;
  // Of the units that have one.
  std::vector<int> MainCards() const;
  FIELDS(Name, Cards)
};

// 1–10, 101 and 102, 8001–8010. What takes a number refuses any other.
std::vector<int> DeckNumbers(DeckKind kind);
DeckKind KindOfDeck(int number);

// Empty until it is saved. Without dresses that were set aside; when no main card is left, others take the places.
Deck DeckOf(Call& call, int number);
// Not with a card that is stored, one card id twice, or two main cards of one character. Refuses one that is not owned.
bool CanBeDeck(Call& call, const Deck& deck);
// Refuses what cannot be a deck, and one of the arena without a main card.
void SaveDeck(Call& call, int number, const Deck& deck);
// Adds the ids of the cards that cannot lead a unit of such a deck today.
using OnRestingCards = Hook<struct RestingCardsTag, DeckKind, std::set<int>&>;
// The empty slots get the strongest cards that SaveDeck takes, the main slots first.
Deck FillDeck(Call& call, Deck deck = {}, DeckKind kind = DeckKind::Default);
// Adds the numbers of the decks out of which the player cannot take a card just now.
using OnHiddenDecks = Hook<struct HiddenDecksTag, std::set<int>&>;
// Without the hidden decks and that of a defence's test.
std::set<int> CardsInDecks(Call& call);
// For a card that goes away: the same decks let it go.
void LeaveHiddenDecks(Call& call, int userCardId);
// For tests: no rule leaves a player without any deck.
void ClearDecks(Call& call);

// Always four units of five slots; an empty slot holds a record of zeros.
Rec<DeckResponse> DescribeDeck(Call& call, int number, const Deck& deck);
inline Rec<DeckResponse> DescribeDeck(Call& call, int number) {
  return DescribeDeck(call, number, DeckOf(call, number));
}

}  // namespace server
