#include "game/team/detail/TeamProfilePopupIntroductionPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/net/records/Teams.h"

REGISTER(TeamProfilePopupIntroductionPanel);

void TeamProfilePopupIntroductionPanel::SetData(const CorvaneServer::TeamProfileResponse& team) {
  _teamIntroductionText->SetText(team.TeamIntroduction);
}
