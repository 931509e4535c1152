/*
 * Shows a team's details in three panels fed from one response. The popup listens to the team data
 * of its window and passes each usable response to SetData, which shares it out. SetData can also
 * be called directly with another response.
 */
#include "game/team/detail/TeamDetailPopup.h"

#include "game/net/records/Teams.h"
#include "game/team/TeamData.h"
#include "game/team/TeamWindow.h"
#include "game/team/detail/TeamDetailPopupCaptainInfoPanel.h"
#include "game/team/detail/TeamDetailPopupIntroductionPanel.h"
#include "game/team/detail/TeamDetailPopupTeamInfoPanel.h"

REGISTER(TeamDetailPopup);

void TeamDetailPopup::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_teamInfoPanel, _captainInfoPanel, _teamIntroductionPanel});
  TeamWindow::Of(*this)->TeamData()->TeamResponse.Subscribe(*this, [this](const auto& top) {
    // A response without a team id carries no team to show, so the panels keep what they have.
    if (!top->Team->TeamId.empty()) SetData(*top);
  });
}

void TeamDetailPopup::OnShow() { ShowUis({_teamInfoPanel, _captainInfoPanel, _teamIntroductionPanel}); }

TeamDetailPopup& TeamDetailPopup::SetData(const CorvaneServer::TeamResponse& response) {
  _teamInfoPanel->SetData(response);
  _captainInfoPanel->SetData(response.Team->CaptainUserProfile);
  _teamIntroductionPanel->SetData(response);
  // Returns the popup itself, so that a caller can go on with it in the same expression.
  return *this;
}
