/*
 * Switches between two panels by whether the player has a team, and passes the data to the chosen
 * one.
 */
#include "game/team/profile/ProfileTeamPanel.h"

#include "game/net/records/Profiles.h"
#include "game/team/profile/ProfileTeamMemberPanel.h"
#include "game/team/profile/ProfileTeamNonmemberPanel.h"

REGISTER(ProfileTeamPanel);

void ProfileTeamPanel::OnInitialization() {
  InitializationUis({_memberPanel, _nonmemberPanel});
  // Keeps the member panel out of sight until SetData has chosen.
  _memberPanel->Hide();
}

void ProfileTeamPanel::SetData(const ProfileRecord& user, const ProfileRecord& myProfile, bool hasScouted) {
  bool hasTeam = !user->Team->TeamId.empty();
  _memberPanel->SetVisible(hasTeam);
  _nonmemberPanel->SetVisible(!hasTeam);
  // Only the visible panel is filled; the hidden one keeps what it had.
  hasTeam ? _memberPanel->SetData(*user->Team) : _nonmemberPanel->SetData(user, myProfile, hasScouted);
}

void ProfileTeamPanel::SetScoutButton(const ScoutOffer& offer) { _nonmemberPanel->SetScoutButton(offer); }
