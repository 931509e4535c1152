#pragma once
#include "game/card/deck/fwd.h"
#include "game/net/records/Decks.h"

// Questions about the records of decks. What is not found is absent, and so reads as empty.
namespace DeckQuery {

inline constexpr int UnitCount = 4;
inline constexpr int MainSlotNumber = 1;

DeckRecord FindDeck(const DeckRecords& decks, int deckNumber);
UnitRecord FindUnit(const DeckRecord& deck, int unitNumber);
CardRecord CardInSlot(const UnitRecord& unit, int slotNumber);
inline CardRecord MainCard(const UnitRecord& unit) { return CardInSlot(unit, MainSlotNumber); }
// Whether the record is a card, and not that of an empty slot.
bool IsCard(const CardRecord& card);
int CardCount(const DeckRecord& deck);
// Slot by slot, 0 for an empty one.
std::vector<int> UserCardIds(const UnitRecord& unit);

// "3 森のおさんぽ隊", or the usual name of a deck that has none.
std::string NumberedName(const DeckRecord& deck);

}  // namespace DeckQuery
