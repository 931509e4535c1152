/*
 * Builds the list of background cells from the room's data and gives it to the scroller. It does
 * so when shown, when the list changes and when a choice fails, but not while hidden.
 */
#include "game/home/room/RoomBackgroundSelectPanel.h"

#include "game/framework/window/WindowBase.h"
#include "game/home/room/RoomBackgroundGridScroller.h"
#include "game/home/room/RoomController.h"
#include "game/home/room/RoomData.h"

REGISTER(RoomBackgroundSelectPanel);

void RoomBackgroundSelectPanel::OnInitialization() {
  _data = RootWindow->GetData<RoomData>();
  SetParentAndRootAndInitializationUis(*this, {_backGroundSelectScroller});
  _data->BackgroundList.Subscribe(*this, [this] { Refresh(); });
  // The scroller marks a tapped entry before the server answers; building the cells again brings
  // back the mark of the current background.
  RootWindow->GetController<RoomController>()->OnChoiceFailedAsObservable().Subscribe(*this, [this] { Refresh(); });
}

void RoomBackgroundSelectPanel::OnShow() {
  _backGroundSelectScroller->Show();
  // Catches up with changes that were skipped while hidden.
  Refresh();
}

void RoomBackgroundSelectPanel::Refresh() {
  if (!SceneObject()->IsActive()) return;
  std::vector<RoomBackgroundThumbnailCellData> cells;
  for (const RoomData::Background& entry : _data->BackgroundList.Value()) {
    // The size before the push, so indices run from 0 without gaps.
    cells.push_back({.DataIndex = static_cast<int>(cells.size()),
                     .Enable = entry->HasBackground2d,
                     .Selected = entry->Background2dId == _data->CurrentBackgroundId.Value(),
                     .Data = entry});
  }
  _backGroundSelectScroller->SetData(std::move(cells));
}
