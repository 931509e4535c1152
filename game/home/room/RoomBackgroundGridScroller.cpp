/*
 * Shows the backgrounds in rows of several cells and sends the player's choice to the room
 * controller. SetData replaces the list and reloads; the scroller then fills its rows through
 * FillRow, and a tap comes back with the index of its entry.
 */
#include "game/home/room/RoomBackgroundGridScroller.h"

#include "game/framework/window/WindowBase.h"
#include "game/home/room/RoomController.h"
#include "game/home/room/RoomData.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

REGISTER(RoomBackgroundThumbnailRowCell);
REGISTER(RoomBackgroundGridScroller);

void RoomBackgroundGridScroller::OnInitialization() {
  _data = RootWindow->GetData<RoomData>();
  _controller = RootWindow->GetController<RoomController>();
}

void RoomBackgroundGridScroller::SetData(std::vector<RoomBackgroundThumbnailCellData> list) {
  _dataList = std::move(list);
  Scroller->ReloadData();
}

void RoomBackgroundGridScroller::FillRow(engine::ListCell& row, int startingIndex) {
  // Cells beyond the end get null and stay blank: with 7 entries and 3 columns, the row from 6
  // fills one cell.
  for (int index = startingIndex; auto cell : dynamic_cast<RoomBackgroundThumbnailRowCell&>(row).ColumnCells) {
    cell->SetParentAndRoot(*this);
    cell->SetData(index < EntryCount() ? &_dataList[index] : nullptr);
    cell->ButtonDisposable.Subscribe(cell->Toggle()->OnEnabledClickAsObservable(), *cell,
                                     [=, this] { CellViewSelected(*cell); });
    JoinGroup(cell->Toggle());
    index++;
  }
}

void RoomBackgroundGridScroller::CellViewSelected(const RoomBackgroundThumbnailColumnCell& cell) {
  const RoomBackgroundThumbnailCellData& chosen = _dataList.at(cell.DataIndex);
  // Has to precede the loop, which overwrites chosen.Selected. A tap on the current background
  // sends nothing.
  if (!chosen.Selected) _controller->SetBackGround(_data->CurrentCharacterKind.Value(), chosen.Data->Background2dId);
  for (RoomBackgroundThumbnailCellData& entry : _dataList) entry.Selected = entry.DataIndex == cell.DataIndex;
}
