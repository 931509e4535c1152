/*
 * Turns the catalog answer into grid cells and keeps one of them selected. Each new answer runs
 * ApplyAllFilter, which builds, sorts and filters the cells, settles the selection and reloads the
 * scroller. The choice goes out through CardCatalogData, where the detail panel listens.
 */
#include "game/card/catalog/CardCatalogThumbnailGridScroller.h"

#include "game/card/catalog/CardCatalogData.h"
#include "game/card/catalog/CatalogOrder.h"
#include "game/card/grid/CardThumbnailCellData.h"
#include "game/card/grid/CardThumbnailColumnCellBase.h"
#include "game/framework/window/WindowBase.h"
#include "game/net/records/Cards.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

REGISTER(CardCatalogThumbnailGridScroller);

void CardCatalogThumbnailGridScroller::OnInitialization() {
  _cardCatalogData = RootWindow->GetData<CardCatalogData>();
  _cardCatalogData->CardGetCatalogResponse.Subscribe(*this, [this] { ApplyAllFilter(); });
}

CardCellDataList CardCatalogThumbnailGridScroller::LoadData() const {
  CardCellDataList cells;
  for (const auto& entry : _cardCatalogData->CardGetCatalogResponse.Value()->Cards) {
    cells.push_back(NewCardCellData({.UserCard = entry->Card,
                                     .Enabled = entry->HasCard,
                                     .UseGrayMask = true,
                                     .RootWindow = RootWindow,
                                     .HasCard = entry->HasCard,
                                     .HasVoice = entry->HasVoice}));
  }
  // This is the order before the filters; the sort dropdown, itself a filter, then sorts again by
  // the player's choice.
  SortInCatalogOrder(cells);
  return cells;
}

void CardCatalogThumbnailGridScroller::ApplyAllFilter() {
  CardThumbnailDataList = RunFilters(LoadData());
  // It reads the list just stored, and marks the selected cell before the scroller reloads.
  AfterFilter();
  Scroller->ReloadData();
}

void CardCatalogThumbnailGridScroller::AfterFilter() {
  if (CardThumbnailDataList.empty()) return _cardCatalogData->SelectingCardId.Set(0);
  auto kept = std::ranges::find(CardThumbnailDataList, _cardCatalogData->SelectingCardId.Value(),
                                [](const CardCellData& entry) { return entry->UserCard->CardId; });
  // With card 12 selected, a filter that leaves 7, 12 and 30 keeps 12; one that leaves 7 and 30
  // selects 7.
  Select(kept != CardThumbnailDataList.end() ? *kept : CardThumbnailDataList.front());
}

void CardCatalogThumbnailGridScroller::CellViewSelected(const engine::Ref<CardThumbnailColumnCellBase>& cell) {
  if (cell && cell->CellData) Select(cell->CellData);
}

void CardCatalogThumbnailGridScroller::Select(const CardCellData& entry) {
  MarkOnly(entry);
  // Forced, so that picking the same card again puts the detail panel back to no limit breaks. The
  // id goes out first, so the unlocked state meets the card it belongs to.
  _cardCatalogData->SelectingCardId.SetForced(entry->UserCard->CardId);
  _cardCatalogData->IsUnlockedSelectingCard.SetForced(entry->HasCard);
}
