#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/net/records/fwd.h"

class NymphEventRankingRewardListScroller;

// What each range of places gets, and the points that it takes now.
class NymphEventRankingRewardPopup : public PopUp {
public:
  void OnInitialization() override;
  NymphEventRankingRewardPopup& SetData(const CorvaneServer::NymphEventGetRankRewardListResponse& bands);

private:
  engine::Ref<NymphEventRankingRewardListScroller> _nymphEventRankingRewardListScroller;

  FIELDS_ON(PopUp, _nymphEventRankingRewardListScroller)
};
