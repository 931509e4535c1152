/*
 * Identifies the current category by its group id together with its kind, and looks it up in the
 * category list by that pair. No record is kept as the current one, so a reloaded list is searched
 * afresh.
 */
#include "game/services/mission/MissionData.h"

REGISTER(MissionData);

void MissionData::SetCurrentCategory(const CorvaneServer::MissionCategoryResponse& category) {
  CurrentMissionGroupId = category.MissionGroupId;
  CurrentMissionCategoryKind = category.MissionCategoryKind;
}

bool MissionData::IsCurrent(const CorvaneServer::MissionCategoryResponse& category) const {
  return category.MissionGroupId == CurrentMissionGroupId && category.MissionCategoryKind == CurrentMissionCategoryKind;
}

MissionData::Category MissionData::CurrentCategory() const {
  for (auto& category : CategoryList.Value()->MissionCategoryList) {
    if (IsCurrent(*category)) return category;
  }
  return {};
}

int MissionData::GetCurrentTotalBadgeCount() const {
  int count = 0;
  // Sums over the whole list, not just the current category: badges of 2, 0 and 3 give 5.
  for (auto& category : CategoryList.Value()->MissionCategoryList) count += category->BadgeCount;
  return count;
}
