/*
 * Gathers the category of each entry in the last stored answer into a new vector, keeping the
 * order and any duplicates.
 */
#include "game/quest/QuestSelectData.h"

REGISTER(QuestSelectData);

std::vector<engine::Rec<CorvaneServer::MissionCategoryResponse>> QuestSelectData::MissionCategoryList() const {
  std::vector<engine::Rec<CorvaneServer::MissionCategoryResponse>> categories;
  for (auto& entry : GetChapterMissionCategoryListResponse.Value()->ChapterMissionCategoryList) {
    categories.push_back(entry->MissionCategory);
  }
  return categories;
}
