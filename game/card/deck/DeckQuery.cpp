/*
 * Searches the records of decks by number, counts their cards and makes their display names. The
 * searches go through the list in order and return the first match, or an empty record that the
 * next search can take as it is.
 */
#include "game/card/deck/DeckQuery.h"

#include "game/core/define/Deck.h"
#include "game/net/records/Cards.h"

namespace DeckQuery {

DeckRecord FindDeck(const DeckRecords& decks, int deckNumber) {
  for (const DeckRecord& deck : decks) {
    if (deck->DeckNumber == deckNumber) return deck;
  }
  return {};
}

UnitRecord FindUnit(const DeckRecord& deck, int unitNumber) {
  for (const UnitRecord& unit : deck->UnitList) {
    if (unit->UnitNumber == unitNumber) return unit;
  }
  return {};
}

CardRecord CardInSlot(const UnitRecord& unit, int slotNumber) {
  for (const auto& slot : unit->CardList) {
    if (slot->UnitSlotNumber == slotNumber) return slot->Card;
  }
  return {};
}

// An absent record reads as empty, so its id is 0 and it is no card either.
bool IsCard(const CardRecord& card) { return card->CardId != 0; }

int CardCount(const DeckRecord& deck) {
  int count = 0;
  for (const UnitRecord& unit : deck->UnitList) {
    for (const auto& slot : unit->CardList) count += IsCard(slot->Card);
  }
  return count;
}

// Empty slots keep their place, so the position of a card counts in a comparison: {7, 0, 9}
// differs from {7, 9, 0}.
std::vector<int> UserCardIds(const UnitRecord& unit) {
  std::vector<int> ids;
  for (const auto& slot : unit->CardList) ids.push_back(slot->Card->UserCardId);
  return ids;
}

std::string NumberedName(const DeckRecord& deck) {
  int number = Define::Deck::GetDisplayDeckNumber(deck->DeckNumber, deck->DeckKind);
  if (deck->DeckName.empty()) return Define::Deck::GetDefaultDeckName(number, deck->DeckKind);
  return std::to_string(number) + " " + deck->DeckName;
}

}  // namespace DeckQuery
