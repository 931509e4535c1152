#pragma once
#include "game/event/tower/TowerEventApi.h"
#include "game/framework/component/ControllerBase.h"
#include "game/net/records/Kinds.h"

class TowerEventData;

// Stores each answer; the window fills its screen or opens a popup for it.
class TowerEventController : public ControllerBase {
public:
  ApiCall<CorvaneServer::TowerTopResponse> GetTowerEventTop();
  // Then asks for the top anew.
  ApiCall<> ChangeDifficulty(CorvaneServer::QuestDifficultyKind difficulty);
  ApiCall<CorvaneServer::TowerGetFirstRewardResponse> GetFirstRewardList();
  ApiCall<CorvaneServer::TowerGetCaptureInfoResponse> GetCaptureInfo();

private:
  TowerEventData& Data() const;

  TowerEventApi _api;

  FIELDS_ON(ControllerBase)
};
