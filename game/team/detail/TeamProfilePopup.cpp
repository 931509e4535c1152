/*
 * Shows the profile of a team, with two ways in through PopUpManager. Given a ready record, the
 * popup is filled at once and handed back for the caller to show. Given an id, Open starts a
 * routine that asks for the team and then for the own profile, fills the popup and shows it.
 * SetData spreads the data over three panels, of which the team panel alone takes the own profile
 * and the offer flag.
 */
#include "game/team/detail/TeamProfilePopup.h"

#include "game/core/define/Team.h"
#include "game/framework/Common.h"
#include "game/framework/popup/CommonPopUpScreen.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Profiles.h"
#include "game/net/records/Teams.h"
#include "game/team/TeamRefusal.h"
#include "game/team/detail/TeamProfilePopupCaptainInfoPanel.h"
#include "game/team/detail/TeamProfilePopupIntroductionPanel.h"
#include "game/team/detail/TeamProfilePopupTeamInfoPanel.h"
#include "game/team/profile/ProfilePopupController.h"

REGISTER(TeamProfilePopup);

TeamProfilePopup& PopUpManager::TeamProfile(const engine::Rec<CorvaneServer::TeamProfileResponse>& data) {
  // Not shown yet, so the caller can still change the join button before Show.
  return SetLayer(CommonPopUp()->TeamProfilePopup).SetData(data, {}, false);
}

TeamProfilePopup& PopUpManager::TeamProfile(const std::string& teamId) {
  engine::Ref<TeamProfilePopup> popUp = CommonPopUp()->TeamProfilePopup;
  // The caller gets the popup back without waiting for its data and need not call Show, since
  // Fetch does.
  popUp->Open(teamId);
  return *popUp;
}

void TeamProfilePopup::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_teamInfoPanel, _captainInfoPanel, _teamIntroductionPanel});
}

void TeamProfilePopup::OnShow() { ShowUis({_teamInfoPanel, _captainInfoPanel, _teamIntroductionPanel}); }

TeamProfilePopup& TeamProfilePopup::SetData(const engine::Rec<CorvaneServer::TeamProfileResponse>& team,
                                            const engine::Rec<CorvaneServer::UserProfileResponse>& myProfileResponse,
                                            bool hasSendJoinOffer) {
  _teamInfoPanel->SetData(*team, myProfileResponse, hasSendJoinOffer);
  _captainInfoPanel->SetData(team->CaptainUserProfile);
  _teamIntroductionPanel->SetData(*team);
  return *this;
}

TeamProfilePopup& TeamProfilePopup::SetJoinOfferButton(bool isShow, bool isEnable, bool hasSendJoinOffer) {
  _teamInfoPanel->SetJoinOfferButton(isShow, isEnable, hasSendJoinOffer);
  return *this;
}

void TeamProfilePopup::Open(const std::string& teamId) {
  // A request still running for an earlier team is stopped, or its late answer could replace the
  // team asked for last.
  _fetch.Stop();
  _fetch = engine::Start(*this, Fetch(teamId));
}

// It takes its place among the popups only with its data, so that a failure leaves no mask behind.
engine::Routine TeamProfilePopup::Fetch(std::string teamId) {
  engine::Ref<ProfilePopupController> controller = Common::PopUp().ProfilePopupController();
  auto found = co_await controller->GetTeam(teamId).OnRefused(*this, TeamRefusal::Handler(*this, {}, {}));
  // An unknown id can come back as an empty list instead of a refusal, so this must be checked
  // before front() is read.
  if (found->TeamList.empty()) {
    Common::PopUp().Error(Define::Team::ErrorText::TeamTeamNotFound, TeamRefusal::HideAllPopUps).Show();
    co_return;
  }
  auto mine = co_await controller->GetMyProfile();
  const CorvaneServer::TeamTeamSearchTeamResponse& team = *found->TeamList.front();
  Common::PopUp()
      .Custom(engine::Ref<TeamProfilePopup>(*this))
      .SetData(team.TeamProfile, mine->UserProfile, team.HasSendJoinOffer)
      .Show();
}
