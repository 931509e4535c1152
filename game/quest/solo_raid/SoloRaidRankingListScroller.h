/*
 * A row list of ranked players, in which the position gives the place.
 */
#pragma once
#include "game/net/records/fwd.h"
#include "game/widgets/list/RowScroller.h"

class SoloRaidRankingListScroller : public RowScroller {
public:
  // The best first.
  void SetRankingData(const std::vector<engine::Rec<CorvaneServer::SoloRaidUserRankingResponse>>& ranking);

  int GetNumberOfCells(engine::ListView&) override { return static_cast<int>(_data.size()); }

private:
  void FillCell(engine::ListCell& cell, int dataIndex) override;

  // Kept in the order received; nothing sorts it here, so the caller must order it.
  std::vector<engine::Rec<CorvaneServer::SoloRaidUserRankingResponse>> _data;
  FIELDS_ON(RowScroller)
};
