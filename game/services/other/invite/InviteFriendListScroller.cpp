/*
 * Keeps the friends' profiles and fills a cell from the one at its index.
 */
#include "game/services/other/invite/InviteFriendListScroller.h"

#include "game/services/other/invite/InviteFriendCellView.h"

REGISTER(InviteFriendListScroller);

void InviteFriendListScroller::SetData(const std::vector<engine::Rec<CorvaneServer::UserProfileResponse>>& dataList) {
  // Must precede Refresh, which draws the rows from _data.
  _data = dataList;
  Refresh();
}

void InviteFriendListScroller::FillCell(engine::ListCell& cell, int dataIndex) {
  // The cast throws if the list's cells are of another class.
  dynamic_cast<InviteFriendCellView&>(cell).SetData(_data[dataIndex]);
}
