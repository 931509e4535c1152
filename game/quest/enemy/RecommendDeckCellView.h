/*
 * Declares a row of the deck list and the data it is filled from, a deck together with its
 * position.
 */
#pragma once
#include "game/quest/fwd.h"
#include "game/widgets/list/CorvaneCellViewBase.h"

struct RecommendDeckCellData {
  int DataIndex = 0;
  engine::Rec<CorvaneServer::QuestSelectorRecommendDeckResponse> RecommendDeckData;
};

class RecommendDeckCellView : public CorvaneCellViewBase {
public:
  void SetData(const RecommendDeckCellData& data);

private:
  engine::Ref<engine::TextGraphic> _rankingText;
  /* Their number is the limit: units beyond it are not shown. */
  std::vector<engine::Ref<QuestRecommendedThumbnailCell>> _dressCellList;
  FIELDS_ON(CorvaneCellViewBase, _rankingText, _dressCellList)
};
