/*
 * Fills the popup with one row per team member, showing rank, icon, name and damage; a click on a
 * row fetches that member's battles and opens them in a second popup.
 */
#include "game/raid/lists/TeamRaidTeamMemberInfoPopup.h"

#include "game/framework/Common.h"
#include "game/framework/component/Hold.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/TeamRaid.h"
#include "game/raid/TeamRaidController.h"
#include "game/raid/TeamRaidPopupScreen.h"
#include "game/raid/TeamRaidWindow.h"
#include "game/raid/lists/TeamRaidPlaceCellBase.h"
#include "game/raid/lists/TeamRaidScroller.h"
#include "game/raid/lists/TeamRaidUserBattleLogPopup.h"
#include "game/widgets/button/SimpleButton.h"

class TeamRaidTeamMemberInfoCellView : public TeamRaidPlaceCellBase {
public:
  using Member = engine::Rec<CorvaneServer::TeamRaidTeamMemberListResponse>;

  void SetData(const Member& member, const engine::Ref<TeamRaidWindow>& window) {
    SetLine({member->Rank, member->UserIconAssetName, member->UserName, member->TotalDamage, IsOwnUser(member->UserId)},
            [=, this] { engine::Start(*this, OpenLogs(member, window)); });
  }

private:
  // Both parameters are taken by value: while the answer is awaited the cell can be filled with
  // another member, and the routine must still show the one that was clicked.
  engine::Routine OpenLogs(Member member, engine::Ref<TeamRaidWindow> window) {
    Hold lock = Hold::Button(_button);
    auto logs = co_await window->TeamRaidController()->GetUserBattleLogList(member->UserId);
    Common::PopUp().Custom(window->TeamRaidPopupScreen()->TeamRaidUserBattleLogPopup).SetData(*member, *logs).Show();
  }

  FIELDS_ON(TeamRaidPlaceCellBase)
};

REGISTER(TeamRaidTeamMemberInfoCellView);
REGISTER(TeamRaidTeamMemberInfoPopup);

TeamRaidTeamMemberInfoPopup& TeamRaidTeamMemberInfoPopup::SetData(
    const CorvaneServer::TeamRaidGetTeamMemberListResponse& members) {
  // The scroller copies the list and the window's Ref into its filler, so the response need not
  // outlive this call.
  _scroller->SetData<TeamRaidTeamMemberInfoCellView>(members.MemberList, engine::Ref<TeamRaidWindow>(Window()));
  return *this;
}
