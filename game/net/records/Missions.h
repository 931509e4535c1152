/*
 * Covers the mission screen: its categories, the missions in one of them and the collecting of
 * rewards. A category entry supplies the kind and MissionGroupId that the list and receive
 * requests send back, and a mission adds its MissionId for collecting a single reward. Both
 * receive replies have the same shape, an ItemList. The kind is an enum in the reply but text in
 * the requests, so it has to be converted on the way.
 */
#pragma once
#include "engine/reflect/Fields.h"
#include "game/net/records/fwd.h"

namespace CorvaneServer {

// The numbers have gaps, so they cannot serve as array indexes, and 0 is none of them.
enum class MissionCategoryKind { LimitedQuest = 3, Daily = 101, Normal = 201 };
ENUM_NAMES(MissionCategoryKind, LimitedQuest, Daily, Normal)

struct MissionCategoryResponse {
  CorvaneServer::MissionCategoryKind MissionCategoryKind{};
  std::string MissionGroupId;
  std::string MissionName;
  std::string StartDateTime;
  std::string EndDateTime;
  // A date of its own beside EndDateTime, so the end of the missions and the end of collecting can
  // differ.
  std::string ReceivableEndDateTime;
  std::string IconAssetName;
  std::string HeaderAssetName;
  int BadgeCount = 0;
  FIELDS(MissionCategoryKind, MissionGroupId, MissionName, StartDateTime, EndDateTime, ReceivableEndDateTime,
         IconAssetName, HeaderAssetName, BadgeCount)
};

struct MissionGetMissionCategoryListResponse {
  std::vector<Rec<MissionCategoryResponse>> MissionCategoryList;
  FIELDS(MissionCategoryList)
};

struct MissionGetMissionListRequest {
  // Daily goes out as "101", not as "Daily".
  std::string MissionCategoryKind;  // its number as text
  std::string MissionGroupId;
  FIELDS(MissionCategoryKind, MissionGroupId)
};

struct MissionGetMissionListResponse {
  std::vector<Rec<MissionResponse>> MissionList;
  FIELDS(MissionList)
};

// Without a MissionId the request addresses a whole group; MissionReceiveRequest narrows it to one
// mission.
struct MissionReceiveAllRequest {
  std::string MissionCategoryKind;  // its number as text
  std::string MissionGroupId;
  FIELDS(MissionCategoryKind, MissionGroupId)
};

struct MissionReceiveAllResponse {
  std::vector<Rec<CommonItemResponse>> ItemList;
  FIELDS(ItemList)
};

struct MissionReceiveRequest {
  std::string MissionCategoryKind;  // its number as text
  std::string MissionGroupId;
  std::string MissionId;
  FIELDS(MissionCategoryKind, MissionGroupId, MissionId)
};

struct MissionReceiveResponse {
  std::vector<Rec<CommonItemResponse>> ItemList;
  FIELDS(ItemList)
};

struct MissionResponse {
  std::string MissionId;
  std::string IconAssetName;
  std::string Description;
  std::string DetailDescription;
  bool IsAvailableMission = false;
  // Cleared and collected are two flags: IsClear with IsGotReward still false is a mission whose
  // reward is waiting.
  bool IsClear = false;
  bool IsGotReward = false;
  std::string EndDateTime;
  // Progress as two counts, for example 3 of 5. GoalCount starts at 0, so check it before
  // dividing.
  int AchievedCount = 0;
  int GoalCount = 0;
  std::vector<Rec<CommonItemResponse>> RewardList;
  FIELDS(MissionId, IconAssetName, Description, DetailDescription, IsAvailableMission, IsClear, IsGotReward,
         EndDateTime, AchievedCount, GoalCount, RewardList)
};

}  // namespace CorvaneServer

EXTERN_RECORD(CorvaneServer::MissionCategoryResponse);
EXTERN_RECORD(CorvaneServer::MissionGetMissionCategoryListResponse);
EXTERN_RECORD(CorvaneServer::MissionGetMissionListRequest);
EXTERN_RECORD(CorvaneServer::MissionGetMissionListResponse);
EXTERN_RECORD(CorvaneServer::MissionReceiveAllRequest);
EXTERN_RECORD(CorvaneServer::MissionReceiveAllResponse);
EXTERN_RECORD(CorvaneServer::MissionReceiveRequest);
EXTERN_RECORD(CorvaneServer::MissionReceiveResponse);
EXTERN_RECORD(CorvaneServer::MissionResponse);
