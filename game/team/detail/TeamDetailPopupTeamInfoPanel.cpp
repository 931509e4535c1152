/*
 * Shows the own team to its members and sends the changes they make to its settings. SetData fills
 * the panel from a response and marks it editable for officers. Clicks go to the window's
 * TeamController, and the auto approve button gets its new state from a later SetData, not from
 * the click. Leaving runs as a routine that refreshes the team, asks the player and then sends.
 */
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

namespace {

// Empty for a captain whom nobody can follow.
std::string LeaveQuestion(const TeamData& data) {
  const auto& members = data.TeamResponse.Value()->UserList;
  // The raid text comes before the checks of role and members, so it replaces the other questions
  // for a captain too.
  if (data.IsRaidRunning()) return Define::Team::WarningText::InTeamRaidPeriodLeave;
  // A captain who is the last member leaves like anybody else. A captain among four members goes
  // on to the next line, where one vice captain is enough to get a question.
  if (data.MyRole != CorvaneServer::TeamRoleKind::Captain || members.size() < 2) return TeamText("AskLeave");
  return CountViceCaptains(members) > 0 ? TeamText("AskLeaveAsCaptain") : "";
}

}  // namespace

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
    // Others see the same setting in its disabled look, and the panel listens to enabled clicks
    // only, so they send nothing.
    _autoApproveButton->SetState(isOfficer ? Selected : SelectedDisabled);
  } else {
    _autoApproveButton->SetState(isOfficer ? Default : DefaultDisabled);
  }
}

bool TeamDetailPopupTeamInfoPanel::WasJustUsed(bool& isWaiting) {
  // Reads and sets the flag in one step. A click that is turned away starts no timer, so the pause
  // runs from the last accepted click.
  if (std::exchange(isWaiting, true)) return true;
  // The timer writes through the reference after this call has returned, so the flag must be a
  // member of the panel, not a local.
  engine::Timer(Define::Team::Const::SwitchButtonInterval).Subscribe(*this, [&isWaiting] { isWaiting = false; });
  return false;
}

void TeamDetailPopupTeamInfoPanel::ClickAutoApproveButton() {
  if (WasJustUsed(_waitAutoApproveSetting)) return;
  Window()->TeamController()->SetAutoApprove(!_autoApproveButton->IsSelected(), Window()->OnError());
}

void TeamDetailPopupTeamInfoPanel::ClickAutoLeaveButton() {
  if (WasJustUsed(_waitAutoLeaveSetting)) return;
  const CorvaneServer::TeamResponse& data = *Window()->TeamData()->TeamResponse.Value();
  Window()->TeamController()->SetAutoLeave(!data.Team->IsAutoLeave, Window()->OnError());
}

void TeamDetailPopupTeamInfoPanel::ClickLeaveButton() { engine::Start(*this, Leave()); }

engine::Routine TeamDetailPopupTeamInfoPanel::Leave() {
  // Lives in the routine until it ends, whichever return it takes, so it spans the question and
  // both requests.
  Hold lock = Hold::Button(_leaveButton);
  co_await Window()->TeamController()->GetTeamTop(Window()->OnError());  // a raid may have begun since
  const std::string question = LeaveQuestion(*Window()->TeamData());
  if (question.empty()) co_return Common::PopUp().Info(TeamText("NoViceCaptain")).Show();
  if (!co_await Common::PopUp().Select(question).Ask()) co_return;
  co_await Window()->TeamController()->TeamLeave(Window()->OnError());
  Window()->LoadTopScreen();
}
