/*
 * Shows one proposed deck as its rank and a row of thumbnails.
 */
#include "game/quest/enemy/RecommendDeckCellView.h"

#include "engine/text/TextGraphic.h"
#include "game/net/records/Quests.h"
#include "game/quest/enemy/QuestRecommendedThumbnailCell.h"

REGISTER(RecommendDeckCellView);

void RecommendDeckCellView::SetData(const RecommendDeckCellData& data) {
  // The index counts from 0, so the first deck reads "1".
  _rankingText->SetText(std::to_string(data.DataIndex + 1));
  QuestRecommendedThumbnailCell::ShowUnits(_dressCellList, data.RecommendDeckData->RecommendUnit);
}
