/*
 * Works out for each grid cell where its card stands in the deck and whether it may join the
 * edited unit. Mark gathers the set cards once, with the unsaved edits counted in, and writes the
 * flags into the cells. GenerateDisabledText later turns those flags into the reason shown, so
 * Mark has to run first.
 */
#include "game/card/deck/unit/UnitCardMarks.h"

#include <unordered_map>
#include <unordered_set>
#include "game/card/deck/DeckData.h"
#include "game/card/deck/DeckQuery.h"
#include "game/card/grid/CardThumbnailCellData.h"
#include "game/net/records/Cards.h"

namespace UnitCardMarks {

namespace {

// The cards of the current deck, with the edited unit in place of the one that it is a copy of.
struct SetCards {
  struct Place {
    int UnitNumber = 0;
    bool IsMain = false;
  };
  std::unordered_map<int, Place> Places;  // by user card id
  std::unordered_set<int> CardIds;

  explicit SetCards(const DeckData& data) {
    const UnitRecord& edited = data.EditData.TempUnit.Value();
    DeckRecord deck = data.CurrentDeck();
    for (const UnitRecord& unit : deck->UnitList) {
      // The deck's stored version of the edited unit is left out. A card just taken out of unit 2
      // is still in that version, but has to count as free.
      if (unit->UnitNumber != edited->UnitNumber) Add(unit);
    }
    Add(edited);
  }

  void Add(const UnitRecord& unit) {
    for (const auto& slot : unit->CardList) {
      if (!DeckQuery::IsCard(slot->Card)) continue;
      // Keyed by the player's own copy, while CardIds holds the kind. Two copies of one kind have
      // separate places but share the kind.
      Places[slot->Card->UserCardId] = {unit->UnitNumber, slot->UnitSlotNumber == DeckQuery::MainSlotNumber};
      CardIds.insert(slot->Card->CardId);
    }
  }

  Place PlaceOf(const CardRecord& card) const {
    auto found = Places.find(card->UserCardId);
    // Unit number 0 means that the card is in no unit.
    return found == Places.end() ? Place() : found->second;
  }
};

}  // namespace

void Mark(const CardCellDataList& cells, const DeckData& data, bool limitsMainCards) {
  const SetCards set(data);
  int editedNumber = data.EditData.TempUnit.Value()->UnitNumber;
  bool isFull = data.EditData.IsSetAllCard();
  for (const CardCellData& cell : cells) {
    const CardRecord& card = cell->UserCard;
    SetCards::Place place = set.PlaceOf(card);
    bool isKindSet = set.CardIds.contains(card->CardId);
    cell->Selected = false;
    cell->UnitNumber = place.UnitNumber;
    cell->IsMainCard = place.IsMain;
    // A card set in another unit is told apart by its unit number. If unit 1 holds one copy of a
    // kind while unit 2 is edited, that copy stays false here and a second, unset copy becomes
    // true.
    cell->IsSameCardInDeck = isKindSet && (place.UnitNumber == 0 || place.UnitNumber == editedNumber);
    cell->IsTeamRaidLimited = limitsMainCards && data.IsTeamRaidLimitedUserCardInEditingUnit(card);
    cell->IsSettableCard = !isKindSet && !isFull && !cell->IsTeamRaidLimited && !data.IsSameCharacterInDeck(card);
  }
}

// The first reason that applies wins, so the order matters. While unit 2 is edited, the main card
// of unit 3 reads "ユニット3", "メインドレス", "設定中" on three lines; a card of unit 2 goes without the unit
// line.
std::string GenerateDisabledText(const CardThumbnailCellData& cell, const DeckData& data) {
  if (cell.IsTeamRaidLimited) return "本日\n使用済み";
  if (cell.UnitNumber != 0) {
    bool isElsewhere = cell.UnitNumber != data.CurrentUnitNumber.Value();
    std::string unit = isElsewhere ? "ユニット" + std::to_string(cell.UnitNumber) + "\n" : "";
    return unit + (cell.IsMainCard ? "メインドレス\n" : "サブドレス\n") + "設定中";
  }
  if (cell.IsSameCardInDeck) return "同種ドレス\n設定中";
  if (data.IsSameCharacterInDeck(cell.UserCard)) return "メインドレス\n同キャラ\n編成不可";
  return data.EditData.IsSetAllCard() ? "これ以上\n編成\nできません" : "編成不可";
}

}  // namespace UnitCardMarks
