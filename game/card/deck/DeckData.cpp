/*
 * Looks up the deck and unit being edited and changes the unit's working copy. Both are found by
 * number in the held deck list at each call, so they follow a change of either number at once. The
 * checks on a candidate card take the main slot from TempUnit, but the other units from the
 * current deck.
 */
#include "game/card/deck/DeckData.h"

#include "game/card/deck/DeckQuery.h"
#include "game/net/records/Cards.h"

REGISTER(DeckData);

CardRecord DeckData::EditTempData::TempUnitMainCard() const { return DeckQuery::MainCard(TempUnit.Value()); }

bool DeckData::EditTempData::IsSetAllCard() const {
  // A unit without slots passes too, since nothing in it can fail.
  return std::ranges::all_of(TempUnit.Value()->CardList,
                             [](const auto& slot) { return DeckQuery::IsCard(slot->Card); });
}

engine::Stream<UnitRecord> DeckData::EditTempData::OpenUnitAsObservable() const {
  return TempUnit.Where([](const UnitRecord& unit) { return !unit->CardList.empty(); });
}

void DeckData::EditTempData::SetCard(std::optional<int> slotNumber, const CardRecord& card) {
  for (auto slot : TempUnit.Value()->CardList) {
    // Each slot gets a copy of its own, so that a later edit of one does not reach the others or
    // the caller's record.
    if (!slotNumber || slot->UnitSlotNumber == slotNumber) slot.Edit().Card = engine::DeepCopy(card);
  }
  // The slots changed inside the record that is already held, so it has to be published by force.
  TempUnit.SetForced(TempUnit.Value());
}

void DeckData::OnInitialization() {
  CurrentDeckNumber.Changes().Subscribe(*this, [this] { NotifyDeckList(); });
}

DeckRecord DeckData::CurrentDeck() const {
  return DeckQuery::FindDeck(DeckGetDeckListResponse.Value()->DeckList, CurrentDeckNumber.Value());
}

UnitRecord DeckData::CurrentUnit() const { return DeckQuery::FindUnit(CurrentDeck(), CurrentUnitNumber.Value()); }

void DeckData::RefreshEditData() {
  EditData.TempUnit.Set(UnitRecord::New());
  EditData.SetCardMode.Set(false);
}

bool DeckData::HasAnyMainCardInCurrentDeck() const {
  return std::ranges::any_of(CurrentDeck()->UnitList,
                             [](const UnitRecord& unit) { return DeckQuery::IsCard(DeckQuery::MainCard(unit)); });
}

bool DeckData::IsChoosingMainCard() const {
  return !DeckQuery::IsCard(EditData.TempUnitMainCard()) && CurrentDeck().Has();
}

bool DeckData::IsSameCharacterInDeck(const CardRecord& card) const {
  if (!card.Has() || !IsChoosingMainCard()) return false;
  // The edited unit is passed over, and so is the same user card. If user card 1 of character 1
  // leads unit 2, user card 22 of character 1 counts as a double in unit 1, but card 1 does not.
  return std::ranges::any_of(CurrentDeck()->UnitList, [&](const UnitRecord& unit) {
    CardRecord main = DeckQuery::MainCard(unit);
    return unit->UnitNumber != CurrentUnitNumber.Value() && DeckQuery::IsCard(main) &&
           main->UserCardId != card->UserCardId && main->CharacterKind == card->CharacterKind;
  });
}

bool DeckData::IsTeamRaidLimitedUserCardInEditingUnit(const CardRecord& card) const {
  return card.Has() && IsChoosingMainCard() && std::ranges::count(TeamRaidLimitedCardIdList, card->CardId) > 0;
}

bool DeckData::IsSameDeck(const DeckRecord& deck1, const DeckRecord& deck2) {
  return !std::ranges::equal(deck1->UnitList, deck2->UnitList, {}, DeckQuery::UserCardIds, DeckQuery::UserCardIds);
}
