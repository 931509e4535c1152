#pragma once
#include "game/card/deck/fwd.h"
#include "game/framework/component/DataBase.h"
#include "game/net/records/Decks.h"

// The decks of one window. Edits change the working copy in place and reach the server with the next save.
class DeckData : public DataBase {
public:
  enum class DeckScreenKind { Edit, BeforeBattle };

  struct EditTempData {
    engine::Rx<UnitRecord> TempUnit;  // the copy that the unit's popup works on
    engine::Rx<bool> SetCardMode;     // a card of the grid is on its way into a slot
    engine::Rx<bool> HasEdited;       // until the deck is saved or reverted

    CardRecord TempUnitMainCard() const;
    bool IsSetAllCard() const;
    // The values of TempUnit that have slots.
    engine::Stream<UnitRecord> OpenUnitAsObservable() const;
    // Into that slot of TempUnit, or into all of them without a number.
    void SetCard(std::optional<int> slotNumber, const CardRecord& card);
  };

  engine::Rx<int> CurrentDeckNumber{1};  // each change publishes the list again
  engine::Rx<int> CurrentUnitNumber;
  engine::Rx<DeckListRecord> DeckGetDeckListResponse;  // the working copy
  engine::Rx<CardRecord> SelectingUserCardInPopup;
  DeckListRecord DefaultDeckList;  // as loaded, or saved since
  DeckScreenKind CurrentDeckScreenKind = DeckScreenKind::Edit;
  EditTempData EditData;
  bool IsSabbathDefenseDeck = false;
  bool IsTeamRaidDeck = false;
  std::vector<int> TeamRaidLimitedCardIdList;  // card ids, not those of the user's cards
  engine::Rx<bool> IsFinishedLoadDeck;

  void OnInitialization() override;

  // Absent before the first load.
  DeckRecord CurrentDeck() const;
  UnitRecord CurrentUnit() const;
  void NotifyDeckList() { DeckGetDeckListResponse.SetForced(DeckGetDeckListResponse.Value()); }
  void RefreshEditData();
  bool HasAnyMainCardInCurrentDeck() const;

  // Why a card cannot become the main card of the edited unit. Both are false once it has one.
  bool IsSameCharacterInDeck(const CardRecord& card) const;
  bool IsTeamRaidLimitedUserCardInEditingUnit(const CardRecord& card) const;

  // True when their cards DIFFER.
  static bool IsSameDeck(const DeckRecord& deck1, const DeckRecord& deck2);

private:
  bool IsChoosingMainCard() const;
  FIELDS_ON(DataBase)
};
