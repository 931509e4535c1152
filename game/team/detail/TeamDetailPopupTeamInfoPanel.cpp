#include "game/team/detail/TeamDetailPopupTeamInfoPanel.h"

#include "engine/stream/Sources.h"
#include "game/core/define/Team.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/net/records/Profiles.h"
#include "game/net/records/Teams.h"
#include "game/team/TeamController.h"
#include "game/team/TeamData.h"
#include "game/team/TeamText.h"
#include "game/team/detail/TeamIdPanel.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(TeamDetailPopupTeamInfoPanel);

void TeamDetailPopupTeamInfoPanel::OnInitialization() {
  TeamCrestPanelBase::OnInitialization();
  InitializationUis({_teamIdPanel, _autoApproveButton, _leaveButton});
  ShowUis({_autoApproveButton, _leaveButton});
  _autoApproveButton->FreezeInteraction = true;  // it shows what the server has stored
  _autoApproveButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { ClickAutoApproveButton(); });
  _leaveButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { ClickLeaveButton(); });
}

void TeamDetailPopupTeamInfoPanel::SetData(const CorvaneServer::TeamResponse& response) {
  using enum ToggleButton::ToggleButtonState;
  bool isOfficer = Window()->TeamData()->IsOfficer();
  SetTeam(*response.Team);
  SetEditable(isOfficer);
  _teamIdPanel->SetData(response.Team->TeamId);
  if (response.Team->IsAutoApprove) {
    _autoApproveButton->SetState(isOfficer ? Selected : SelectedDisabled);
  } else {
    _autoApproveButton->SetState(isOfficer ? Default : DefaultDisabled);
  }
}

void TeamDetailPopupTeamInfoPanel::ClickAutoApproveButton() {
  if (std::exchange(_waitAutoApproveSetting, true)) return;
  engine::Timer(Define::Team::Const::SwitchButtonInterval).Subscribe(*this, [this] {
    _waitAutoApproveSetting = false;
  });
  Window()->TeamController()->SetAutoApprove(!_autoApproveButton->IsSelected(), Window()->OnError());
}

void TeamDetailPopupTeamInfoPanel::ClickLeaveButton() {
  const TeamData& data = *Window()->TeamData();
  const auto& members = data.TeamResponse.Value()->UserList;
  if (data.IsRaidRunning()) {
    engine::Start(*this, Leave(Define::Team::WarningText::InTeamRaidPeriodLeave));
  } else if (data.MyRole != CorvaneServer::TeamRoleKind::Captain || members.size() < 2) {
    engine::Start(*this, Leave(TeamText("AskLeave")));
  } else if (CountViceCaptains(members) > 0) {
    engine::Start(*this, Leave(TeamText("AskLeaveAsCaptain")));
  } else {
    Common::PopUp().Info(TeamText("NoViceCaptain")).Show();
  }
}

engine::Routine TeamDetailPopupTeamInfoPanel::Leave(std::string question) {
  Hold lock = Hold::Button(_leaveButton);
  if (!co_await Common::PopUp().Select(question).Ask()) co_return;
  co_await Window()->TeamController()->TeamLeave(Window()->OnError());
  Window()->LoadTopScreen();
}
