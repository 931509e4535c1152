/*
 * Asks for the player's scouts at each OnShow; TeamTeamSearchScreen delivers the answer.
 */
#include "game/team/search/TeamTeamListPanelScout.h"

#include "game/team/TeamController.h"

REGISTER(TeamTeamListPanelScout);

void TeamTeamListPanelScout::OnShow() {
  TeamTeamListPanelBase::OnShow();
  Window()->TeamController()->GetScoutTeamList(Window()->OnError());
}
