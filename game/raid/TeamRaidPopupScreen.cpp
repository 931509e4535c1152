/*
 * Makes the raid's popups from their templates in one task list and reports ready when that list
 * is done.
 */
#include "game/raid/TeamRaidPopupScreen.h"

#include "game/battle/result/reward/ResultMoukoListPopup.h"
#include "game/raid/lists/TeamRaidBattleHistoryPopup.h"
#include "game/raid/lists/TeamRaidBattleLogPopup.h"
#include "game/raid/lists/TeamRaidRankingPopup.h"
#include "game/raid/lists/TeamRaidRankingRewardPopup.h"
#include "game/raid/lists/TeamRaidTeamMemberInfoPopup.h"
#include "game/raid/lists/TeamRaidUserBattleLogPopup.h"

REGISTER(TeamRaidPopupScreen);

void TeamRaidPopupScreen::OnInitialization() {
  AddTaskList(Making(TeamRaidRankingPopup, TeamRaidTeamMemberInfoPopup, TeamRaidUserBattleLogPopup,
                     TeamRaidBattleHistoryPopup, TeamRaidBattleLogPopup, RewardPopup, RankingRewardPopup),
              {*this, [this] { SetIsReady(true); }});
  // Comes right after the list is added, so being shown does not yet mean that the popups can be
  // used; readiness does.
  Show();
}
