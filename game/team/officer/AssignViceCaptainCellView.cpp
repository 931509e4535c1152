/*
 * Appoints or dismisses a vice-captain with a switch in each row. OnSetData sets the switch from
 * the player's role and the places left; a tap reads the row's player at that moment and sends the
 * request.
 */
#include "game/team/officer/AssignViceCaptainCellView.h"

#include "game/core/define/Team.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Profiles.h"
#include "game/net/records/Teams.h"
#include "game/team/TeamController.h"
#include "game/team/TeamData.h"
#include "game/team/TeamSwitchButton.h"

REGISTER(AssignViceCaptainCellView);

void AssignViceCaptainCellView::OnInitialization() {
  _assignSwitchButton->OnEnabledClickPositiveButtonAsObservable().Subscribe(
      *this, [this] { Window()->TeamController()->AssignViceCaptain(UserId(), OnError()); });
  _assignSwitchButton->OnEnabledClickNegativeButtonAsObservable().Subscribe(
      *this, [this] { Window()->TeamController()->DismissViceCaptain(UserId(), OnError()); });
  _assignSwitchButton->OnDisabledClickPositiveButtonAsObservable().Subscribe(*this, [this] {
    // The captain's row is disabled as well, but because of the role, so the message about the
    // full number is kept for plain members.
    if (Row()->Data->Team->Role != CorvaneServer::TeamRoleKind::Member) return;
    Common::PopUp().Error(Define::Team::ErrorText::TeamViceCaptainCountMax).Show();
  });
}

void AssignViceCaptainCellView::OnSetData(TeamUserCellData& row) {
  using enum CorvaneServer::TeamRoleKind;
  const TeamData& data = *Window()->TeamData();
  // Counted from the whole member list, not from this row, so one appointment can change the
  // switch of other rows when they are filled again.
  bool hasRoom = CountViceCaptains(data.TeamTeamGetUserListResponse.Value()->UserList) < data.MaxViceCaptainCount;
  CorvaneServer::TeamRoleKind role = row.Data->Team->Role;
  // A vice-captain passes the second test even when no place is left, so dismissal stays possible.
  // With a maximum of 2 and 2 appointed, a member fails it; the captain fails it in any case.
  _assignSwitchButton->SetButton(true, role == ViceCaptain || (role == Member && hasRoom), role != ViceCaptain);
}
