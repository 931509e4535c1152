/*
 * Spreads a flat list of icons over rows and reports taps by their index in that list. Slots are
 * set up on first use and then refilled for other rows.
 */
#include "game/team/icon/IconSelectScroller.h"

#include "game/team/icon/IconColumnCell.h"
#include "game/team/icon/IconRowCell.h"

REGISTER(IconSelectScroller);

void IconSelectScroller::SetData(std::vector<std::string> assetNames, int inUse) {
  _assetNames = std::move(assetNames);
  _inUse = inUse;
  Refresh();
}

int IconSelectScroller::SlotsInRow() const {
  return static_cast<int>(engine::As<IconRowCell>(CellTemplate())->IconCells.size());
}

int IconSelectScroller::GetNumberOfCells(engine::ListView&) {
  // Rounds up, so a part row counts: 11 icons in rows of 5 give (11 + 4) / 5 = 3.
  return (static_cast<int>(_assetNames.size()) + SlotsInRow() - 1) / SlotsInRow();
}

void IconSelectScroller::FillCell(engine::ListCell& cell, int dataIndex) {
  int index = dataIndex * SlotsInRow();
  for (auto& slot : static_cast<IconRowCell&>(cell).IconCells) {
    if (!slot->Initialized) {
      slot->Initialization();
      slot->OnTapAsObservable().Subscribe(*this, [this](int tapped) { _onTapSubject.Next(tapped); });
      Picked.Subscribe(*slot, [slot](int picked) { slot->ShowPick(picked); });
    }
    slot->SetVisible(index < std::ssize(_assetNames));
    if (index < std::ssize(_assetNames)) slot->SetData(index, _assetNames[index], index == _inUse);
    // Needed although the slot follows Picked, because its index may have changed while the pick
    // did not.
    slot->ShowPick(Picked.Value());
    index++;
  }
}
