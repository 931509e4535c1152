#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/services/mission/MissionApi.h"

class MissionData;

class MissionController : public ControllerBase {
public:
  void OnInitialization() override;

  // In event mode it only publishes the opener's again.
  void GetCategoryList();
  // Makes it the current category. With a refresh the old missions go at once.
  void GetMissionList(const CorvaneServer::MissionCategoryResponse& category, bool withRefresh);
  // Both of the current category, whose badge falls at once: in event mode nothing else lowers it.
  ApiCall<CorvaneServer::MissionReceiveResponse> Receive(const std::string& missionId);
  ApiCall<CorvaneServer::MissionReceiveAllResponse> ReceiveAll();

private:
  std::string CurrentKindText() const;
  void LowerBadge(int by);
  void OnReceived();

  MissionApi _api;
  engine::Ref<MissionData> _missionData;
  engine::SubscriptionSlot _listCall;
  FIELDS_ON(ControllerBase)
};
