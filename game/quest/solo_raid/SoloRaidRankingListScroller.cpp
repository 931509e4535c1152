/*
 * Keeps a copy of the ranking and fills the rows from it.
 */
#include "game/quest/solo_raid/SoloRaidRankingListScroller.h"

#include "game/quest/solo_raid/SoloRaidRankingCellView.h"

REGISTER(SoloRaidRankingListScroller);

void SoloRaidRankingListScroller::SetRankingData(
    const std::vector<engine::Rec<CorvaneServer::SoloRaidUserRankingResponse>>& ranking) {
  _data = ranking;
  Refresh();
}

void SoloRaidRankingListScroller::FillCell(engine::ListCell& cell, int dataIndex) {
  // The index goes along because the cell derives the place from it: index 0 shows as 1.
  static_cast<SoloRaidRankingCellView&>(cell).SetData({dataIndex, _data[dataIndex]});
}
