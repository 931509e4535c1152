/*
 * Posts the mission requests to the server and hands back the pending calls, which a caller may
 * subscribe to or await. Nothing is kept here: the category and mission a call concerns come with
 * its request.
 */
#include "game/services/mission/MissionApi.h"

#include "game/core/define/Api.h"
#include "game/net/records/Missions.h"

namespace MissionAction = Define::Api::MissionAction;

ApiCall<CorvaneServer::MissionGetMissionCategoryListResponse> MissionApi::GetMissionCategoryList() const {
  return Server().Post(MissionAction::GetMissionCategoryList);
}

ApiCall<CorvaneServer::MissionGetMissionListResponse> MissionApi::GetMissionList(
    const CorvaneServer::MissionGetMissionListRequest& request) const {
  return Server().Post(MissionAction::GetMissionList, request);
}

ApiCall<CorvaneServer::MissionReceiveResponse> MissionApi::Receive(
    const CorvaneServer::MissionReceiveRequest& request) const {
  return Server().Post(MissionAction::Receive, request);
}

ApiCall<CorvaneServer::MissionReceiveAllResponse> MissionApi::ReceiveAll(
    const CorvaneServer::MissionReceiveAllRequest& request) const {
  // Receiving everything passes its own time limit; the other three calls leave theirs to Post.
  constexpr int timeOut = 20;  // seconds
  return Server().Post(MissionAction::ReceiveAll, request, timeOut);
}
