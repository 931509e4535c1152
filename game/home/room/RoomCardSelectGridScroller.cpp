/*
 * Lists the player's cards for the room and lets a tap put one on or take it off. A new catalogue
 * rebuilds the list through the filters; SelectingCardId, where 0 means the default card, decides
 * which entry is marked. Taps change that id first and then tell the controller.
 */
#include "game/home/room/RoomCardSelectGridScroller.h"

#include "game/card/catalog/CatalogOrder.h"
#include "game/card/grid/CardThumbnailCellData.h"
#include "game/card/grid/CardThumbnailColumnCellBase.h"
#include "game/framework/window/WindowBase.h"
#include "game/home/room/RoomController.h"
#include "game/home/room/RoomData.h"
#include "game/net/records/Cards.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

REGISTER(RoomCardSelectGridScroller);

void RoomCardSelectGridScroller::OnInitialization() {
  _data = RootWindow->GetData<RoomData>();
  _controller = RootWindow->GetController<RoomController>();
  _data->CardGetCatalogResponse.Subscribe(*this, [this] { ApplyAllFilter(); });
  // A failed choice needs only new marks, not a new list.
  _controller->OnChoiceFailedAsObservable().Subscribe(*this, [this] {
    MarkWornCard();
    Scroller->ReloadData();
  });
}

CardCellDataList RoomCardSelectGridScroller::LoadData() const {
  CardCellDataList cells;
  for (const auto& entry : _data->CardGetCatalogResponse.Value()->Cards) {
    if (entry->HasCard)
      cells.push_back(NewCardCellData({.UserCard = entry->Card, .RootWindow = RootWindow, .HasCard = true}));
  }
  SortInCatalogOrder(cells);
  return cells;
}

void RoomCardSelectGridScroller::ApplyAllFilter() {
  // Filters may be applied before the catalogue has arrived.
  if (!_data->CardGetCatalogResponse.Value().Has()) return;
  CardThumbnailDataList = RunFilters(LoadData());
  // A worn card that is missing from the filtered list is given up: the id goes to 0 and the
  // default card is requested.
  if (!MarkWornCard() && _data->SelectingCardId.Value() != 0) {
    _data->SelectingCardId.Set(0);
    _controller->SetDefaultCard();
  }
  Scroller->ReloadData();
}

// Looks for the worn card in the filtered list and tells whether it is there, so that list must be
// up to date before the call.
bool RoomCardSelectGridScroller::MarkWornCard() {
  auto worn = std::ranges::find(CardThumbnailDataList, _data->SelectingCardId.Value(),
                                [](const CardCellData& entry) { return entry->UserCard->CardId; });
  MarkOnly(worn != CardThumbnailDataList.end() ? *worn : nullptr);
  return worn != CardThumbnailDataList.end();
}

void RoomCardSelectGridScroller::CellViewSelected(const engine::Ref<CardThumbnailColumnCellBase>& cell) {
  if (!cell || !cell->CellData) return;
  int cardId = cell->UserCardData->CardId;
  bool isWorn = cardId == _data->SelectingCardId.Value();
  // A tap on the worn card takes it off. The id has to change before MarkWornCard, which reads it.
  _data->SelectingCardId.Set(isWorn ? 0 : cardId);
  MarkWornCard();
  if (!isWorn) return _controller->SetCard(cardId);
  _controller->SetDefaultCard();
  // The toggle selects itself on the tap, so clearing it at once would be undone.
  engine::NextFrame().Subscribe(*cell, [cell] { cell->SetSelectedState(false); });  // after the toggle's own switch
}
