#pragma once
#include "game/raid/lists/TeamRaidListPopupBase.h"

// What each range of places gets.
class TeamRaidRankingRewardPopup : public TeamRaidListPopupBase {
public:
  TeamRaidRankingRewardPopup& SetData(const CorvaneServer::TeamRaidGetTeamRankingRewardListResponse& bands);
  // A bound of 0 is open.
  static std::string RangeText(int min, int max);
  FIELDS_ON(TeamRaidListPopupBase)
};
