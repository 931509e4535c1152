/*
 * Declares a list with one row for each proposed deck, which SetData replaces as a whole.
 */
#pragma once
#include "game/net/records/fwd.h"
#include "game/widgets/list/RowScroller.h"

class RecommendDeckListScroller : public RowScroller {
public:
  void SetData(const std::vector<engine::Rec<CorvaneServer::QuestSelectorRecommendDeckResponse>>& decks);

  int GetNumberOfCells(engine::ListView&) override { return static_cast<int>(_data.size()); }

private:
  void FillCell(engine::ListCell& cell, int dataIndex) override;

  /* Its size is the number of cells, so indices run from 0 to size - 1. */
  std::vector<engine::Rec<CorvaneServer::QuestSelectorRecommendDeckResponse>> _data;
  FIELDS_ON(RowScroller)
};
