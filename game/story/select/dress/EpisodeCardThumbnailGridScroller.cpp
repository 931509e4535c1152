/*
 * Builds the grid from the last dress list answer and keeps one card selected. Each pass loads the
 * full list, thins it with the episode filters, then with the card filters, and queues a check of
 * the selection. Select marks the entry and publishes its card as SelectedDress, which
 * EpisodeSelectDressPanel follows.
 */
#include "game/story/select/dress/EpisodeCardThumbnailGridScroller.h"

#include <unordered_map>

#include "game/card/grid/CardThumbnailCellData.h"
#include "game/card/grid/CardThumbnailColumnCellBase.h"
#include "game/net/records/Cards.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

REGISTER(EpisodeCardThumbnailGridScroller);

void EpisodeCardThumbnailGridScroller::AddEpisodeFilter(const CellFilter& filter) {
  EpisodeFilterList.push_back(filter);
  filter->FilterChangedAsObservable().Subscribe(*this, [this] { ApplyAllFilter(); });
}

void EpisodeCardThumbnailGridScroller::LoadData() {
  // Without an answer the entries stay as they are, and the filters run on those.
  if (!Data().DressList.Value().Has()) return;
  CardThumbnailDataList.clear();
  for (const auto& card : Data().DressList.Value()->CardList) {
    CardThumbnailDataList.push_back(NewCardCellData({.UserCard = card->UserCard,
                                                     .RootWindow = RootWindow,
                                                     .HasRscene = card->HasRScene,
                                                     .Unread = card->HasUnread}));
  }
}

void EpisodeCardThumbnailGridScroller::ApplyAllFilter() {
  // Each pass starts from the full list, so a loosened filter can bring cards back.
  LoadData();
  for (const CellFilter& filter : EpisodeFilterList) CardThumbnailDataList = filter->Execute(CardThumbnailDataList);

  // The card filters take records, not cells, so this map leads from each surviving card back to
  // its entry.
  std::unordered_map<int, CardCellData> byCardId;
  CardRecords cards;
  // The exchange empties the list, which is filled again below in the order that the filters
  // return.
  for (const CardCellData& entry : std::exchange(CardThumbnailDataList, {})) {
    byCardId.emplace(entry->UserCard->CardId, entry);
    cards.push_back(entry->UserCard);
  }
  for (const CardRecord& card : RunFilters(std::move(cards)))
    CardThumbnailDataList.push_back(byCardId.at(card->CardId));
  Scroller->ReloadDataWithNoResize();
  AddTask({*this, [this] { AfterFilter(); }});
}

void EpisodeCardThumbnailGridScroller::SelectDefaultCell() {
  constexpr float jumpTime = 0.5f;  // seconds
  if (CardThumbnailDataList.empty()) return;
  auto groupIdOf = [](const CardCellData& entry) { return std::to_string(entry->UserCard->CardId); };
  // Taking the wanted id also clears it, so a later reload does not jump back to that card.
  auto named = std::ranges::find(CardThumbnailDataList, std::exchange(Data().SelectedGroupId, ""), groupIdOf);
  bool isNamed = named != CardThumbnailDataList.end();
  Select(isNamed ? *named : CardThumbnailDataList.front());
  Scroller->ReloadDataWithNoResize();
  if (!isNamed) return;
  auto index = static_cast<int>(named - CardThumbnailDataList.begin());
  // The list scrolls by rows: with 4 cells per row, index 9 lies in row 2.
  Scroller->JumpToDataIndex(index / NumberOfCellsPerRow, 0, 0, true, engine::ListTween::EaseInOutQuad, jumpTime);
}

void EpisodeCardThumbnailGridScroller::AfterFilter() {
  if (CardThumbnailDataList.empty()) {
    Data().SelectedDress.Set({});
    return Data().TitleList.Set({});
  }
  // A card that SelectDefaultCell has marked stays; otherwise the first that passed the filters
  // takes over.
  if (std::ranges::any_of(CardThumbnailDataList, &CardThumbnailCellData::Selected)) return;
  Select(CardThumbnailDataList.front());
  Scroller->ReloadData();
}

void EpisodeCardThumbnailGridScroller::CellViewSelected(const engine::Ref<CardThumbnailColumnCellBase>& cell) {
  if (cell->CellData) Select(cell->CellData);
}

void EpisodeCardThumbnailGridScroller::Select(const CardCellData& entry) {
  MarkOnly(entry);
  Data().SelectedDress.Set(entry->UserCard);
}
