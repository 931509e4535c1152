/*
 * Shows a team and lets a player without one send or withdraw an offer to join. SetData keeps the
 * team's id for the later requests and decides whether the join button is shown and enabled. The
 * button has two sides: the positive one sends an offer, the negative one cancels it. Answers from
 * the server move it between these sides, or hide it once the player has joined.
 */
#include "game/team/detail/TeamProfilePopupTeamInfoPanel.h"

#include "game/core/define/Team.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/MainCanvas.h"
#include "game/net/records/Errors.h"
#include "game/net/records/Profiles.h"
#include "game/net/records/Teams.h"
#include "game/team/TeamRefusal.h"
#include "game/team/TeamSwitchButton.h"
#include "game/team/chat/ChatData.h"
#include "game/team/chat/ChatWindow.h"
#include "game/team/detail/TeamIdPanel.h"
#include "game/team/profile/ProfilePopupController.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(TeamProfilePopupTeamInfoPanel);

namespace {

constexpr TeamRefusal ProfileSendRefusals[] = {
    {CorvaneServer::ErrorCodeKind::TeamMemberCountMax, TeamReaction::Tell},
    {CorvaneServer::ErrorCodeKind::TeamUserSendJoinOfferCountMax, TeamReaction::Tell},
    {CorvaneServer::ErrorCodeKind::TeamTeamReceivedJoinOfferCountMax, TeamReaction::Tell},
};
// An offer that no longer exists counts as withdrawn, since the result is what the player asked
// for.
constexpr TeamRefusal ProfileCancelRefusals[] = {
    {CorvaneServer::ErrorCodeKind::TeamJoinOfferNotFound, TeamReaction::Succeed},
};

}  // namespace

void TeamProfilePopupTeamInfoPanel::OnInitialization() {
  TeamCrestPanelBase::OnInitialization();
  InitializationUis({_teamIdPanel, _autoApproveToggleButton, _teamJoinOfferButton});
  _autoApproveToggleButton->Show();
  _teamJoinOfferButton->OnEnabledClickPositiveButtonAsObservable().Subscribe(*this, [this] { SendJoinOffer(); });
  _teamJoinOfferButton->OnEnabledClickNegativeButtonAsObservable().Subscribe(*this, [this] { CancelJoinOffer(); });
  _teamJoinOfferButton->OnDisabledClickAsObservable().Subscribe(*this, [this] {
    // A disabled button still explains itself if there is a text. SetData hands _disableMessage to
    // EnableJoinOffer along with the counts.
    if (!_disableMessage.empty()) Common::PopUp().Error(_disableMessage).Show();
  });
}

void TeamProfilePopupTeamInfoPanel::SetData(const CorvaneServer::TeamProfileResponse& team,
                                            const engine::Rec<CorvaneServer::UserProfileResponse>& myProfile,
                                            bool hasSendJoinOffer) {
  using enum ToggleButton::ToggleButtonState;
  _teamId = team.TeamId;
  SetTeam(team);
  _teamIdPanel->SetData(team.TeamId);
  // Both states are disabled ones, because the setting can be seen here but not changed.
  _autoApproveToggleButton->SetState(team.IsAutoApprove ? SelectedDisabled : DefaultDisabled);
  bool hasTeam = !myProfile->Team->TeamId.empty();
  bool isEnabled =
      Define::Team::Condition::EnableJoinOffer(hasTeam, team.CurrentUserCount, team.MaxUserCount, _disableMessage);
  SetJoinOfferButton(myProfile.Has() && !hasTeam, isEnabled, hasSendJoinOffer);
}

void TeamProfilePopupTeamInfoPanel::SetJoinOfferButton(bool isShow, bool isEnable, bool hasSendJoinOffer) {
  // The offer flag is turned around: with an offer already sent the last argument is false,
  // without one it is true.
  _teamJoinOfferButton->SetButton(isShow, isEnable, !hasSendJoinOffer);
}

void TeamProfilePopupTeamInfoPanel::SendJoinOffer() {
  Common::PopUp()
      .ProfilePopupController()
      ->JoinOfferSend(_teamId)
      .OnRefused(*this, TeamRefusal::Handler(*this, ProfileSendRefusals, {}))
      .Subscribe(*this, [this](const auto& answer) { TellOffer(*answer->Team); });
}

// A team that approves by itself has taken the player in.
void TeamProfilePopupTeamInfoPanel::TellOffer(const CorvaneServer::TeamProfileResponse& joinedTeam) {
  // Without a team id in the answer the offer is still waiting, so the button turns to the side
  // that cancels it.
  if (joinedTeam.TeamId.empty()) return _teamJoinOfferButton->ShowNegativeButton();
  // With an id the player is a member: the panel takes the team from the answer, there is nothing
  // left to ask for, and the chat is told of the membership.
  SetTeam(joinedTeam);
  _teamJoinOfferButton->Hide();
  Common::MainCanvas().ChatWindow()->ChatData()->IsTeamMember.Set(true);
}

void TeamProfilePopupTeamInfoPanel::CancelJoinOffer() {
  // Used for a granted cancel and for the refusal that counts as success, so both leave the button
  // ready to send again.
  auto withdrawn = [this] { _teamJoinOfferButton->ShowPositiveButton(); };
  Common::PopUp()
      .ProfilePopupController()
      ->JoinOfferCancel(_teamId)
      .OnRefused(*this, TeamRefusal::Handler(*this, ProfileCancelRefusals, {.Succeed = {*this, withdrawn}}))
      .Subscribe(*this, withdrawn);
}
