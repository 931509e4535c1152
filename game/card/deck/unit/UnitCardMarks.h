#pragma once
#include "game/card/deck/fwd.h"

// Which of the player's cards may join the unit that is being edited, and why the others may not. A card is in one unit
// at most, a kind of card in the deck once, and a character leads one unit.
namespace UnitCardMarks {

// Sets the deck's marks of all cells anew; none is selected afterwards.
void Mark(const CardCellDataList& cells, const DeckData& data, bool limitsMainCards);
// For a marked cell that cannot be set.
std::string GenerateDisabledText(const CardThumbnailCellData& cell, const DeckData& data);

}  // namespace UnitCardMarks
