/*
 * Shows the player's team by spreading one TeamResponse over the info panel, the buttons and the
 * member list. The subscription made at initialisation repeats this for later responses.
 */
#include "game/team/top/TeamMemberTopScreen.h"

#include "game/boot/AnalyticsUtility.h"
#include "game/core/define/Analytics.h"
#include "game/net/records/Teams.h"
#include "game/team/TeamData.h"
#include "game/team/list/TeamUserListPanel.h"
#include "game/team/top/TeamMemberTopButtonPanel.h"
#include "game/team/top/TeamMemberTopTeamInfoPanel.h"

REGISTER(TeamMemberTopScreen);

void TeamMemberTopScreen::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_teamInfoPanel, _buttonPanel, _memberListPanel});
  // Readiness is tied to the member list's DataSetSubject, not just to the end of this method.
  BecomeReadyAfter({_memberListPanel->DataSetSubject});
  Window()->TeamData()->TeamResponse.Subscribe(*this, [this](const auto& top) {
    // A response without a team id is skipped, so the panels keep what they showed before.
    if (!top->Team->TeamId.empty()) SetData(*top);
  });
}

void TeamMemberTopScreen::OnShow() {
  ShowUis({_teamInfoPanel, _buttonPanel, _memberListPanel});
  TeamScreenBase::OnShow();
  AnalyticsUtility::Track(Define::AnalyticsTrackEvent::Trigger::TeamTop);
}

void TeamMemberTopScreen::SetData(const CorvaneServer::TeamResponse& response) {
  _teamInfoPanel->SetData(response);
  _buttonPanel->SetData(response);
  _memberListPanel->SetData(response.UserList);
  // The count is the length of the list received, the maximum comes from the team: 12 entries and
  // a maximum of 30 pass 12 and 30.
  _memberListPanel->SetNumberCountData(response.UserList.size(), response.Team->MaxUserCount);
}
