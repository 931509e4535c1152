/*
 * Feeds profiles to a row scroller, with one cell for each.
 */
#pragma once
#include "game/net/records/fwd.h"
#include "game/widgets/list/RowScroller.h"

class InviteFriendListScroller : public RowScroller {
public:
  int GetNumberOfCells(engine::ListView&) override { return static_cast<int>(_data.size()); }
  void SetData(const std::vector<engine::Rec<CorvaneServer::UserProfileResponse>>& dataList);

private:
  void FillCell(engine::ListCell& cell, int dataIndex) override;

  /* A copy of its own, since cells are filled while the player scrolls, after SetData has
     returned. */
  std::vector<engine::Rec<CorvaneServer::UserProfileResponse>> _data;
  FIELDS_ON(RowScroller)
};
