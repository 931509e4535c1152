/*
 * Declares the rank reward popup. SetRankRewardList keeps no copy here, passes the list to the
 * scroller and returns the popup for chaining.
 */
#pragma once
#include "game/arena/fwd.h"
#include "game/framework/popup/PopUp.h"

class SabbathListScroller;

// What the week's end pays.
class SabbathRankRewardPopup : public PopUp {
public:
  void OnInitialization() override;
  void OnShow() override;

  SabbathRankRewardPopup& SetRankRewardList(
      const std::vector<engine::Rec<CorvaneServer::SabbathRankRewardResponse>>& list);

private:
  engine::Ref<SabbathListScroller> _sabbathRankRewardListScroller;

  FIELDS_ON(PopUp, _sabbathRankRewardListScroller)
};
