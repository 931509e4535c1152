/*
 * Puts the team's crest data and notice on the panel and opens the input for a new notice. Editing
 * is offered to officers only.
 */
#include "game/team/top/TeamMemberTopTeamInfoPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/net/records/Teams.h"
#include "game/team/TeamData.h"
#include "game/team/TeamPopupScreen.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(TeamMemberTopTeamInfoPanel);

void TeamMemberTopTeamInfoPanel::OnInitialization() {
  TeamCrestPanelBase::OnInitialization();
  _teamNotifyTextButton->Initialization();
  _teamNotifyTextButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { ClickTeamNotificationButton(); });
}

void TeamMemberTopTeamInfoPanel::SetData(const CorvaneServer::TeamResponse& response) {
  SetTeam(*response.Team);
  _teamNotifyText->SetText(response.Team->TeamNotice);
  // The rank comes from the window's TeamData, not from the response passed in.
  bool isOfficer = Window()->TeamData()->IsOfficer();
  SetEditable(isOfficer);
  _teamNotifyTextButton->SetVisible(isOfficer);
}

void TeamMemberTopTeamInfoPanel::ClickTeamNotificationButton() {
  // The notice now on display goes along, so that editing can start from it.
  TeamPopupScreen::OpenInput(Window()->TeamPopupScreen()->TeamInputTextNotifyPopUp, _teamNotifyText->Text());
}
