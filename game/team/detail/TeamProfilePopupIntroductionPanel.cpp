/*
 * Shows the introduction of a team in a scroll view.
 */
#include "game/team/detail/TeamProfilePopupIntroductionPanel.h"

#include "engine/text/TextGraphic.h"
#include "engine/ui/ScrollView.h"
#include "game/net/records/Teams.h"

REGISTER(TeamProfilePopupIntroductionPanel);

void TeamProfilePopupIntroductionPanel::SetData(const CorvaneServer::TeamProfileResponse& team) {
  _teamIntroductionText->SetText(team.TeamIntroduction);
  // The popup is reused, so a position left from the last team must not stay.
  _teamIntroductionText->SceneObject()->GetAbove<engine::ScrollView>()->SetVerticalPosition(1);
}
