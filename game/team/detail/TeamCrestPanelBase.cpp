/*
 * Shows a team's crest, name and member count, and opens the popups for changing the first two.
 * Derived panels hand in the team through SetTeam and switch the buttons with SetEditable. Clicks
 * lead to the popup screen of the window, so nothing is changed here directly.
 */
#include "game/team/detail/TeamCrestPanelBase.h"

#include "engine/text/TextGraphic.h"
#include "game/net/records/Teams.h"
#include "game/team/TeamPopupScreen.h"
#include "game/team/list/TeamUserNumberPanel.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

void TeamCrestPanelBase::OnInitialization() {
  InitializationUis({_teamIcon, _teamMemberNumberPanel, _teamIconButton, _teamNameTextButton});
  // A layout without the crest button gets no click handlers at all; this one check stands for
  // both buttons.
  if (!_teamIconButton) return;
  _teamIconButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { ClickTeamIconButton(); });
  _teamNameTextButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { ClickTeamNameButton(); });
}

void TeamCrestPanelBase::SetTeam(const CorvaneServer::TeamProfileResponse& team) {
  _teamIcon->Load(team.TeamIconAssetName);
  _teamNameText->SetText(team.TeamName);
  _teamMemberNumberPanel->SetData(team.CurrentUserCount, team.MaxUserCount);
}

void TeamCrestPanelBase::SetEditable(bool isEditable) {
  _teamIconButton->SetVisible(isEditable);
  _teamNameTextButton->SetVisible(isEditable);
}

void TeamCrestPanelBase::ClickTeamIconButton() { Window()->TeamPopupScreen()->OpenIconSelect(); }

void TeamCrestPanelBase::ClickTeamNameButton() {
  // The input starts with the name now on display, so it depends on SetTeam having written the
  // text.
  TeamPopupScreen::OpenInput(Window()->TeamPopupScreen()->TeamInputTextNamePopUp, _teamNameText->Text());
}
