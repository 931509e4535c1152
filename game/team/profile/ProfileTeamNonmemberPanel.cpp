#include "game/team/profile/ProfileTeamNonmemberPanel.h"

#include "engine/stream/Sources.h"
#include "game/core/define/Team.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Errors.h"
#include "game/net/records/Profiles.h"
#include "game/team/TeamSwitchButton.h"
#include "game/team/profile/ProfilePopupController.h"

REGISTER(ProfileTeamNonmemberPanel);

namespace {

// The profile no longer holds, so it goes with the message.
void TellAndLeaveProfile(const CorvaneServer::ErrorResponse& error) {
  Common::PopUp().Error(error.Message, [] { Common::PopUp().HideAll(); }).Show();
}

}  // namespace

void ProfileTeamNonmemberPanel::OnInitialization() {
  TeamSwitchButton& button = *_scoutSwitchButton;
  button.Initialization();
  button.OnEnabledClickPositiveButtonAsObservable().Subscribe(*this, [this] { SendScout(); });
  button.OnEnabledClickNegativeButtonAsObservable().Subscribe(*this, [this] { CancelScout(); });
  engine::Merge(button.OnDisabledClickPositiveButtonAsObservable(), button.OnDisabledClickNegativeButtonAsObservable())
      .Subscribe(*this, [this] { TellWhyDisabled(); });
}

void ProfileTeamNonmemberPanel::SetData(const ProfileRecord& user, const ProfileRecord& myProfile, bool hasScouted) {
  _userId = user->UserId;
  bool haveTeam = !myProfile->Team->TeamId.empty();
  bool mayScout = Define::Team::Condition::EnableScout(myProfile->Team->Role, haveTeam, false, _disableMessage);
  SetScoutButton(haveTeam, mayScout, hasScouted);
}

void ProfileTeamNonmemberPanel::SetScoutButton(bool isShow, bool enable, bool hasScouted) {
  _scoutSwitchButton->SetButton(isShow, enable, !hasScouted);
}

void ProfileTeamNonmemberPanel::SendScout() {
  auto react = [this](const CorvaneServer::ErrorResponse& error) {
    using enum CorvaneServer::ErrorCodeKind;
    switch (error.ErrorCode) {
      case TeamAlreadyInTeam:
      case TeamUserReceivedScoutCountMax:
      case TeamTeamSendScoutCountMax:
        return Common::PopUp().Error(error.Message).Show();
      case TeamScoutNotFound:
        return _scoutSwitchButton->ShowNegativeButton();
      default:
        return TellAndLeaveProfile(error);
    }
  };
  Common::PopUp().ProfilePopupController()->ScoutSend(_userId).OnRefused(*this, react).Subscribe(*this, [this] {
    _scoutSwitchButton->ShowNegativeButton();
  });
}

void ProfileTeamNonmemberPanel::CancelScout() {
  auto react = [this](const CorvaneServer::ErrorResponse& error) {
    bool isGone = error.ErrorCode == CorvaneServer::ErrorCodeKind::TeamScoutNotFound;
    isGone ? _scoutSwitchButton->ShowPositiveButton() : TellAndLeaveProfile(error);
  };
  Common::PopUp().ProfilePopupController()->ScoutCancel(_userId).OnRefused(*this, react).Subscribe(*this, [this] {
    _scoutSwitchButton->ShowPositiveButton();
  });
}

void ProfileTeamNonmemberPanel::TellWhyDisabled() const {
  if (!_disableMessage.empty()) Common::PopUp().Error(_disableMessage).Show();
}
