#pragma once
#include "game/framework/component/DataBase.h"
#include "game/net/records/Missions.h"

class MissionData : public DataBase {
public:
  using Category = engine::Rec<CorvaneServer::MissionCategoryResponse>;

  engine::Rx<engine::Rec<CorvaneServer::MissionGetMissionCategoryListResponse>> CategoryList;
  // Of the current category. Absent while the player waits for those of another one.
  engine::Rx<engine::Rec<CorvaneServer::MissionGetMissionListResponse>> MissionList;
  std::string CurrentMissionGroupId;
  CorvaneServer::MissionCategoryKind CurrentMissionCategoryKind{};
  bool HasReceivedReward = false;
  bool IsEventMode = false;  // the opener has supplied the categories
  bool IsChallenge = false;

  void SetCurrentCategory(const CorvaneServer::MissionCategoryResponse& category);
  bool IsCurrent(const CorvaneServer::MissionCategoryResponse& category) const;
  // Absent when the list does not hold it.
  Category CurrentCategory() const;
  int GetCurrentTotalBadgeCount() const;
  FIELDS_ON(DataBase)
};
