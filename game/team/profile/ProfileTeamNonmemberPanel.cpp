/*
 * Lets the viewer scout a player without a team, or take the scout back, with one two-sided
 * button. SetData works out whether the button is shown and enabled. A click then sends the
 * request through the shared popup controller, and the button turns to its other side only when
 * the server has answered. Refusals go through the tables below, where Succeed runs the same step
 * as a real success.
 */
#include "game/team/profile/ProfileTeamNonmemberPanel.h"

#include "game/core/define/Team.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Errors.h"
#include "game/net/records/Profiles.h"
#include "game/team/TeamRefusal.h"
#include "game/team/TeamSwitchButton.h"
#include "game/team/profile/ProfilePopupController.h"

REGISTER(ProfileTeamNonmemberPanel);

namespace {

constexpr TeamRefusal ProfileScoutRefusals[] = {
    {CorvaneServer::ErrorCodeKind::TeamAlreadyInTeam, TeamReaction::Tell},
    {CorvaneServer::ErrorCodeKind::TeamUserReceivedScoutCountMax, TeamReaction::Tell},
    {CorvaneServer::ErrorCodeKind::TeamTeamSendScoutCountMax, TeamReaction::Tell},
    {CorvaneServer::ErrorCodeKind::TeamScoutNotFound, TeamReaction::Succeed},
};
constexpr TeamRefusal ProfileScoutCancelRefusals[] = {
    {CorvaneServer::ErrorCodeKind::TeamScoutNotFound, TeamReaction::Succeed},
};

}  // namespace

void ProfileTeamNonmemberPanel::OnInitialization() {
  TeamSwitchButton& button = *_scoutSwitchButton;
  button.Initialization();
  button.OnEnabledClickPositiveButtonAsObservable().Subscribe(*this, [this] { SendScout(); });
  button.OnEnabledClickNegativeButtonAsObservable().Subscribe(*this, [this] { CancelScout(); });
  button.OnDisabledClickAsObservable().Subscribe(*this, [this] { TellWhyDisabled(); });
}

void ProfileTeamNonmemberPanel::SetData(const ProfileRecord& user, const ProfileRecord& myProfile, bool hasScouted) {
  _userId = user->UserId;
  // An empty TeamId stands for no team. A viewer without one gets no button at all, while one
  // whose role does not allow scouting gets a disabled button.
  bool hasOwnTeam = !myProfile->Team->TeamId.empty();
  // The false says that the scouted player has no team, which holds because ProfileTeamPanel calls
  // this only for such players.
  bool mayScout = Define::Team::Condition::EnableScout(myProfile->Team->Role, hasOwnTeam, false, _disableMessage);
  SetScoutButton({.IsShown = hasOwnTeam, .IsEnabled = mayScout, .IsSent = hasScouted});
}

void ProfileTeamNonmemberPanel::SetScoutButton(const ScoutOffer& offer) {
  // The last argument asks for the positive side, hence the negation: IsSent false offers the
  // scout, IsSent true offers to take it back.
  _scoutSwitchButton->SetButton(offer.IsShown, offer.IsEnabled, !offer.IsSent);
}

void ProfileTeamNonmemberPanel::SendScout() {
  // Shared by the plain answer and by refusals marked Succeed, so both leave the button alike.
  auto sent = [this] { _scoutSwitchButton->ShowNegativeButton(); };
  auto onError = TeamRefusal::Handler(*this, ProfileScoutRefusals, {.Succeed = {*this, sent}});
  Common::PopUp().ProfilePopupController()->ScoutSend(_userId).OnRefused(*this, onError).Subscribe(*this, sent);
}

void ProfileTeamNonmemberPanel::CancelScout() {
  auto withdrawn = [this] { _scoutSwitchButton->ShowPositiveButton(); };
  auto onError = TeamRefusal::Handler(*this, ProfileScoutCancelRefusals, {.Succeed = {*this, withdrawn}});
  Common::PopUp().ProfilePopupController()->ScoutCancel(_userId).OnRefused(*this, onError).Subscribe(*this, withdrawn);
}

void ProfileTeamNonmemberPanel::TellWhyDisabled() const {
  // Without a reason no empty popup opens.
  if (!_disableMessage.empty()) Common::PopUp().Error(_disableMessage).Show();
}
