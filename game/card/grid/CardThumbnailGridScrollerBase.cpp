/*
 * Makes the entries for the player's cards and passes the cards through the filter chain. Entries
 * of cards that were in the grid before are put back, so their selected and picked marks outlive a
 * change of filter. A subclass supplies the cards in LoadData and settles its marks in
 * AfterFilter.
 */
#include "game/card/grid/CardThumbnailGridScrollerBase.h"

#include <unordered_map>

#include "game/card/grid/CardThumbnailCellData.h"
#include "game/net/records/Cards.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

CardCellData CardThumbnailGridScrollerBase::NewEntry(const CardRecord& card) {
  return NewCardCellData({.UserCard = card,
                          .Enabled = IsEnableCell(card),
                          .UseGrayMask = UseGrayMaskOnDisabled,
                          .RootWindow = RootWindow});
}

void CardThumbnailGridScrollerBase::SetCards(const CardRecords& cards) {
  CardThumbnailDataList.clear();
  for (const CardRecord& card : cards) CardThumbnailDataList.push_back(NewEntry(card));
}

void CardThumbnailGridScrollerBase::ApplyAllFilter() {
  // Must be taken before LoadData, which replaces the list.
  std::unordered_map<int, CardCellData> previous(CardThumbnailDataList.size());
  for (const CardCellData& entry : CardThumbnailDataList) previous.emplace(entry->UserCard->UserCardId, entry);
  LoadData();

  CardRecords cards;
  cards.reserve(CardThumbnailDataList.size());
  for (const CardCellData& entry : CardThumbnailDataList) cards.push_back(entry->UserCard);
  CardThumbnailDataList.clear();
  for (const CardRecord& card : RunFilters(std::move(cards))) {
    // If cards 1 and 2 were shown and now 2 and 3 pass, 2 returns with its marks and 3 starts
    // fresh. A card filtered out for one run loses its marks.
    auto kept = previous.find(card->UserCardId);
    CardThumbnailDataList.push_back(kept != previous.end() ? kept->second : NewEntry(card));
  }
  Scroller->ReloadData();  // an inactive list waits with that until it is seen
  AfterFilter();
}

void CardThumbnailGridScrollerBase::SelectAll() {
  // Asks IsEnableCell anew instead of reading Enabled, and unpicks what cannot be chosen. Cards
  // that the filters hold back are not in the list and stay out.
  for (const CardCellData& entry : CardThumbnailDataList) entry->MultipleSelected = IsEnableCell(entry->UserCard);
  Scroller->ReloadDataWithNoResize();
}
