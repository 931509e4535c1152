/*
 * Fills the team part of a list row: crest, captain, level, member count and approval setting. The
 * click handler is set up once, while SetData runs again for another team.
 */
#include "game/team/list/TeamCellTeamInfoPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Profiles.h"
#include "game/net/records/Teams.h"
#include "game/team/TeamText.h"
#include "game/team/detail/TeamProfilePopup.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(TeamCellTeamInfoPanel);

void TeamCellTeamInfoPanel::OnInitialization() {
  InitializationUis({_teamIconButton, _teamIcon, _userIcon});
  _teamIconButton->Show();
  _teamIconButton->OnClickAsObservable().Subscribe(*this, [this] {
    Common::PopUp()
        .TeamProfile(_team)
        .SetJoinOfferButton(/*isShow=*/false, /*isEnable=*/false, /*hasSendJoinOffer=*/false)
        .Show();
  });
}

void TeamCellTeamInfoPanel::SetData(const engine::Rec<CorvaneServer::TeamProfileResponse>& team) {
  _team = team;
  const CorvaneServer::UserProfileResponse& captain = *team->CaptainUserProfile;
  _teamIcon->Load(team->TeamIconAssetName);
  _userIcon->Load(captain.UserIconAssetName);
  _teamName->SetText(team->TeamName);
  _userNameText->SetText(captain.UserName);
  _levelText->SetText(std::to_string(captain.UserLv));
  // A count above the limit is full too: 30/30 and 31/30 both show the caption for a full team
  // instead of the one for members.
  bool isFull = team->CurrentUserCount >= team->MaxUserCount;
  _memberCaption->SetText(isFull ? "<color=lack>満員</color>" : "メンバー");
  _menberNumText->SetText(std::to_string(team->CurrentUserCount) + "/" + std::to_string(team->MaxUserCount));
  _approvalSettingText->SetText(TeamText(team->IsAutoApprove ? "On" : "Off"));
}
