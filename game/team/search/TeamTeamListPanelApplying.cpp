/*
 * Asks for the player's open offers at each OnShow; TeamTeamSearchScreen passes the answer back.
 */
#include "game/team/search/TeamTeamListPanelApplying.h"

#include "game/team/TeamController.h"

REGISTER(TeamTeamListPanelApplying);

void TeamTeamListPanelApplying::OnShow() {
  TeamTeamListPanelBase::OnShow();
  Window()->TeamController()->GetJoinOfferTeamList(Window()->OnError());
}
