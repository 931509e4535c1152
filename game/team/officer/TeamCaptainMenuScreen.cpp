/*
 * Adds the panel for deleting the team to the officers' screen and fills it from the stored team
 * profile whenever the member list is set.
 */
#include "game/team/officer/TeamCaptainMenuScreen.h"

#include "game/net/records/Teams.h"
#include "game/team/TeamData.h"
#include "game/team/officer/CaptainMenuDeleteTeamPanel.h"

REGISTER(TeamCaptainMenuScreen);

void TeamCaptainMenuScreen::SetData(const CorvaneServer::TeamTeamGetUserListResponse& members) {
  TeamOfficerMenuScreenBase::SetData(members);
  _deleteTeamPanel->SetData(*Window()->TeamData()->TeamProfileResponse.Value());
}
