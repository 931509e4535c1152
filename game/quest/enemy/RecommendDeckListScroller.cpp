/*
 * Keeps its own copy of the decks and fills each row from it by index.
 */
#include "game/quest/enemy/RecommendDeckListScroller.h"

#include "game/quest/enemy/RecommendDeckCellView.h"

REGISTER(RecommendDeckListScroller);

void RecommendDeckListScroller::SetData(
    const std::vector<engine::Rec<CorvaneServer::QuestSelectorRecommendDeckResponse>>& decks) {
  // Replaced before the refresh, since GetNumberOfCells and FillCell both read it.
  _data = decks;
  Refresh();
}

void RecommendDeckListScroller::FillCell(engine::ListCell& cell, int dataIndex) {
  static_cast<RecommendDeckCellView&>(cell).SetData({dataIndex, _data[dataIndex]});
}
