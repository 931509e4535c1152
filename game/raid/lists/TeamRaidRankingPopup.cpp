/*
 * Shows two rankings that page as they are scrolled. A pull at a list's end asks the controller
 * for more, and Follow hands each new ranking in TeamRaidData to its scroller. The own ranking
 * must be loaded before OnShow, which scrolls to the own team. OnHide drops both rankings, so the
 * next opening needs them loaded again.
 */
#include "game/raid/lists/TeamRaidRankingPopup.h"

#include <algorithm>

#include "game/battle/result/reward/ResultMoukoListPopup.h"
#include "game/framework/Common.h"
#include "game/framework/component/Hold.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/TeamRaid.h"
#include "game/raid/TeamRaidController.h"
#include "game/raid/TeamRaidData.h"
#include "game/raid/TeamRaidPopupScreen.h"
#include "game/raid/lists/TeamRaidPlaceCellBase.h"
#include "game/raid/lists/TeamRaidRankingRewardPopup.h"
#include "game/raid/lists/TeamRaidScroller.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/button/TabGroup.h"
#include "game/widgets/picture/ImageLoader.h"

class TeamRaidRankingCellView : public TeamRaidPlaceCellBase {
public:
  void SetData(const engine::Rec<CorvaneServer::TeamRaidTeamRankingResponse>& team, const std::string& selectTeamId) {
    // A team without an id has been dissolved. It is not marked as the own team, even if the own
    // id is empty too.
    const bool isDissolved = team->TeamId.empty();
    SetLine({team->Rank, team->TeamIconAssetName, isDissolved ? "このチームは解散しました。" : team->TeamName,
             team->Score, !isDissolved && team->TeamId == selectTeamId},
            [team] { Common::PopUp().TeamProfile(team->TeamId); });
    // After SetLine, which initializes the icon and shows the button. Each state is set both ways,
    // as the cell may have shown a dissolved team before.
    _button->SetInteractable(!isDissolved);
    _icon->SetVisible(!isDissolved);
    _emptyIcon->SetActive(isDissolved);
  }

private:
  engine::Ref<engine::SceneObject> _emptyIcon;
  FIELDS_ON(TeamRaidPlaceCellBase, _emptyIcon)
};

REGISTER(TeamRaidRankingCellView);
REGISTER(TeamRaidRankingPopup);

void TeamRaidRankingPopup::OnInitialization() {
  using enum CorvaneServer::TeamRaidGetRankingKind;
  _data = Window().TeamRaidData();
  SetParentAndRootAndInitializationUis(*this, {_myTeamRankingList, _topRankingList, _tab, _rewardPopupButton});
  _tab->ActivateTabIndex(0);
  Follow(_data->MyTeamRaidGetTeamRankingResponse, _myTeamRankingList);
  Follow(_data->TopTeamRaidGetTeamRankingResponse, _topRankingList);

  // An emptied list is at its end too.
  auto isOpen = [this] { return IsLive() && _data->TopTeamRaidGetTeamRankingResponse.Value().Has(); };
  // Higher places also wait for the jump to the own team; lower ones are added below it and do not
  // push it away.
  _myTeamRankingList->OnTopPullBackObservable().Where(isOpen).Subscribe(*this, [this] {
    if (_isOwnTeamShown) Controller().GetMyTeamRanking(Higher, false);
  });
  _myTeamRankingList->OnBottomPullBackObservable().Where(isOpen).Subscribe(
      *this, [this] { Controller().GetMyTeamRanking(Lower, false); });
  _topRankingList->OnBottomPullBackObservable().Where(isOpen).Subscribe(
      *this, [this] { Controller().GetTopTeamRanking(false); });
  _rewardPopupButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { engine::Start(*this, OpenRewards()); });
}

void TeamRaidRankingPopup::Follow(const engine::Rx<engine::Rec<CorvaneServer::TeamRaidGetTeamRankingResponse>>& ranking,
                                  const engine::Ref<TeamRaidScroller>& list) {
  // The whole list is passed each time; SetRows works out at which end it grew.
  ranking.Subscribe(*this, [this, list](const auto& teams) {
    list->SetData<TeamRaidRankingCellView>(teams->RankingList, _data->MyTeamId);
  });
}

void TeamRaidRankingPopup::OnShow() {
  _tab->Show();
  const auto& teams = _data->MyTeamRaidGetTeamRankingResponse.Value()->RankingList;
  auto own = std::ranges::find(teams, _data->MyTeamId, [](const auto& team) { return team->TeamId; });
  // Until then it stands at its top, and rows that come before it would push the own team away.
  _isOwnTeamShown = own == teams.end();
  // The own team is not among the rows, so there is nothing to scroll to and paging upwards is
  // free at once.
  if (_isOwnTeamShown) return;
  // With the own team at index 7, the flag stays false until the jump to row 7 reports back.
  _myTeamRankingList->JumpToSelectCellCenter(static_cast<int>(own - teams.begin()),
                                             {*this, [this] { _isOwnTeamShown = true; }});
}

void TeamRaidRankingPopup::OnHide() {
  _isOwnTeamShown = false;
  if (!_data) return;
  // The top ranking goes first because isOpen looks at it: clearing the own one can then no longer
  // ask for a page.
  _data->TopTeamRaidGetTeamRankingResponse.Set({});
  _data->MyTeamRaidGetTeamRankingResponse.Set({});
}

engine::Routine TeamRaidRankingPopup::OpenRewards() {
  Hold lock = Hold::Button(_rewardPopupButton);
  auto bands = co_await Controller().GetRankingReward();
  Common::PopUp().Custom(Popups().RankingRewardPopup).SetData(*bands).Show();
}
