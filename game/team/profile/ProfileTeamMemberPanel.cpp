/*
 * Fills in the team part of a profile and opens the team's own profile when its icon is clicked.
 * The click is subscribed once, at initialization, and SetData may follow any number of times.
 */
#include "game/team/profile/ProfileTeamMemberPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Profiles.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(ProfileTeamMemberPanel);

void ProfileTeamMemberPanel::OnInitialization() {
  _teamIconButton->Initialization();
  _teamIconButton->Show();
  // Reads _teamId at the click and not now, so it opens the team set last.
  _teamIconButton->OnClickAsObservable().Subscribe(*this, [this] { Common::PopUp().TeamProfile(_teamId); });
}

void ProfileTeamMemberPanel::SetData(const CorvaneServer::UserProfileTeamInfoResponse& team) {
  _teamId = team.TeamId;
  _teamNameText->SetText(team.Name);
  _teamIdText->SetText(team.TeamId);
  // With 12 members and room for 30 this reads "12/30".
  _memberCountText->SetText(std::to_string(team.TeamUserCount) + "/" + std::to_string(team.MaxTeamUserCount));
  _teamIconImageLoader->Load(team.IconAssetName);
}
