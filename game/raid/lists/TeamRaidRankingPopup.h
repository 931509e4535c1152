#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/raid/TeamRaidWindow.h"

// The teams around the own one, and those from the first on. Both lists follow TeamRaidData and page at their ends.
class TeamRaidRankingPopup : public TeamRaidPart<PopUp> {
public:
  void OnInitialization() override;
  // With the own team in the middle.
  void OnShow() override;
  void OnHide() override;

private:
  void Follow(const engine::Rx<engine::Rec<CorvaneServer::TeamRaidGetTeamRankingResponse>>& ranking,
              const engine::Ref<TeamRaidScroller>& list);
  engine::Routine OpenRewards();

  engine::Ref<TabGroup> _tab;
  engine::Ref<TeamRaidScroller> _myTeamRankingList, _topRankingList;
  engine::Ref<SimpleButton> _rewardPopupButton;
  engine::Ref<TeamRaidData> _data;  // a closing window makes none any more
  bool _isOwnTeamShown = false;
  FIELDS_ON(PopUp, _tab, _myTeamRankingList, _topRankingList, _rewardPopupButton)
};
