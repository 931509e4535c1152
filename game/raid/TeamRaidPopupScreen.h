/*
 * Declares the screen through which the raid's parts reach their shared popups, by way of
 * TeamRaidPart::Popups.
 */
#pragma once
#include "game/framework/window/ScreenBase.h"
#include "game/raid/fwd.h"

class ResultMoukoListPopup;

// Holds one of each of the raid's popups.
class TeamRaidPopupScreen : public ScreenBase {
public:
  // Templates, until they have been made.
  engine::Ref<::TeamRaidRankingPopup> TeamRaidRankingPopup;
  // The leading :: is needed because the member has the same name as its class and hides it in
  // here.
  engine::Ref<::TeamRaidTeamMemberInfoPopup> TeamRaidTeamMemberInfoPopup;
  engine::Ref<::TeamRaidUserBattleLogPopup> TeamRaidUserBattleLogPopup;
  engine::Ref<::TeamRaidBattleHistoryPopup> TeamRaidBattleHistoryPopup;
  engine::Ref<::TeamRaidBattleLogPopup> TeamRaidBattleLogPopup;
  engine::Ref<ResultMoukoListPopup> RewardPopup;
  engine::Ref<TeamRaidRankingRewardPopup> RankingRewardPopup;

  void OnInitialization() override;

  // A new popup belongs in this list and in the one that OnInitialization makes.
  FIELDS_ON(ScreenBase, TeamRaidRankingPopup, TeamRaidTeamMemberInfoPopup, TeamRaidUserBattleLogPopup,
            TeamRaidBattleHistoryPopup, TeamRaidBattleLogPopup, RewardPopup, RankingRewardPopup)
};
