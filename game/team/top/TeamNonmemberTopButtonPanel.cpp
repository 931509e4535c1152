/*
 * Offers a player without a team the ways to get one or to look at other players. Creating a team
 * asks first, waits for the server and then loads the top screen again; the other two buttons just
 * load a search screen.
 */
#include "game/team/top/TeamNonmemberTopButtonPanel.h"

#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/net/records/Common.h"
#include "game/net/records/Teams.h"
#include "game/team/TeamController.h"
#include "game/team/TeamText.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(TeamNonmemberTopButtonPanel);

void TeamNonmemberTopButtonPanel::OnInitialization() {
  OnClick(_teamCreateButton, [this] { engine::Start(*this, Create()); });
  OnClick(_teamSearchButton, [this] { Window()->LoadTeamSearchScreen(); });
  OnClick(_playerSearchButton, [this] { Window()->LoadUserSearchScreen(); });
}

void TeamNonmemberTopButtonPanel::SetData(const CorvaneServer::TeamResponse& response) {
  SetBadge(response.Buttons->TeamCandidateButton->BadgeText);
}

engine::Routine TeamNonmemberTopButtonPanel::Create() {
  // The hold is a local of the routine, so it covers both question and request and also ends when
  // the player declines.
  Hold lock = Hold::Button(_teamCreateButton);
  if (!co_await Common::PopUp().Select(TeamText("AskCreate")).Ask()) co_return;
  co_await Window()->TeamController()->TeamCreate(Window()->OnError());
  Window()->LoadTopScreen();
}
