/*
 * Shows the team's icon and name and deletes the team after a confirmation. A tap starts the
 * Delete routine, which asks, sends the request and then loads the top screen, in that order.
 */
#include "game/team/officer/CaptainMenuDeleteTeamPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/net/records/Teams.h"
#include "game/team/TeamController.h"
#include "game/team/TeamText.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(CaptainMenuDeleteTeamPanel);

void CaptainMenuDeleteTeamPanel::OnInitialization() {
  InitializationUis({_deleteTeamButton, _teamIcon});
  _deleteTeamButton->Show();
  _deleteTeamButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { engine::Start(*this, Delete()); });
}

void CaptainMenuDeleteTeamPanel::SetData(const CorvaneServer::TeamProfileResponse& team) {
  _teamIcon->Load(team.TeamIconAssetName);
  _teamNameText->SetText(team.TeamName);
}

engine::Routine CaptainMenuDeleteTeamPanel::Delete() {
  // The hold lives as long as the routine, so it covers both the question and the request, and it
  // also ends when the player declines.
  Hold lock = Hold::Button(_deleteTeamButton);
  if (!co_await Common::PopUp().Select(TeamText("AskDelete")).Ask()) co_return;
  co_await Window()->TeamController()->TeamDelete(Window()->OnError());
  // The wait above keeps the screen from changing while the deletion is still under way.
  Window()->LoadTopScreen();
}
