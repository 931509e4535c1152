/*
 * Declares the server calls with which MissionController lists missions and collects their
 * rewards.
 */
#pragma once
#include "game/net/ApiBase.h"

class MissionApi : public ApiBase {
public:
  ApiCall<CorvaneServer::MissionGetMissionCategoryListResponse> GetMissionCategoryList() const;
  ApiCall<CorvaneServer::MissionGetMissionListResponse> GetMissionList(
      const CorvaneServer::MissionGetMissionListRequest& request) const;
  /* The request names the kind, the group and the mission; the one for ReceiveAll has no mission
     id. */
  ApiCall<CorvaneServer::MissionReceiveResponse> Receive(const CorvaneServer::MissionReceiveRequest& request) const;
  ApiCall<CorvaneServer::MissionReceiveAllResponse> ReceiveAll(
      const CorvaneServer::MissionReceiveAllRequest& request) const;
};
