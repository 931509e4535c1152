/*
 * Lists the nine mission types under RECORD, the same names that Missions.h puts under
 * EXTERN_RECORD, so both lists have to change together.
 */
#include "game/net/records/Missions.h"

#include "game/net/records/Common.h"

RECORD(CorvaneServer::MissionCategoryResponse);
RECORD(CorvaneServer::MissionGetMissionCategoryListResponse);
RECORD(CorvaneServer::MissionGetMissionListRequest);
RECORD(CorvaneServer::MissionGetMissionListResponse);
RECORD(CorvaneServer::MissionReceiveAllRequest);
RECORD(CorvaneServer::MissionReceiveAllResponse);
RECORD(CorvaneServer::MissionReceiveRequest);
RECORD(CorvaneServer::MissionReceiveResponse);
RECORD(CorvaneServer::MissionResponse);
