#pragma once
#include "game/event/nymph/NymphEventApi.h"
#include "game/framework/component/ControllerBase.h"

// Stores each answer; the window fills its screen or opens a popup for it.
class NymphEventController : public ControllerBase {
public:
  ApiCall<CorvaneServer::NymphEventTopResponse> GetNymphEventTop();
  ApiCall<CorvaneServer::NymphEventGetRankingListResponse> GetRankingList();
  ApiCall<CorvaneServer::NymphEventGetRankRewardListResponse> GetRankingRewardList();

private:
  NymphEventApi _nymphEventApi;

  FIELDS_ON(ControllerBase)
};
