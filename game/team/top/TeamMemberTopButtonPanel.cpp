/*
 * Runs the buttons that a team member sees on the top screen. Four of them load another screen;
 * the detail button first fetches the team again and opens its popup on the answer. SetData takes
 * the badge text and the player's role from the response, and the role decides which menu button
 * is visible.
 */
#include "game/team/top/TeamMemberTopButtonPanel.h"

#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Common.h"
#include "game/net/records/Profiles.h"
#include "game/net/records/Teams.h"
#include "game/team/TeamController.h"
#include "game/team/TeamPopupScreen.h"
#include "game/team/detail/TeamDetailPopup.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(TeamMemberTopButtonPanel);

void TeamMemberTopButtonPanel::OnInitialization() {
  OnClick(_captainButton, [this] { Window()->LoadCaptainMenuScreen(); });
  OnClick(_viceCaptainButton, [this] { Window()->LoadViceCaptainMenuScreen(); });
  OnClick(_memberSearchButton, [this] { Window()->LoadUserSearchScreen(); });
  OnClick(_memberCandidateButton, [this] { Window()->LoadMemberCandidateScreen(); });
  OnClick(_teamDetailButton, [this] { OpenDetail(); });
}

void TeamMemberTopButtonPanel::SetData(const CorvaneServer::TeamResponse& response) {
  SetBadge(response.Buttons->TeamMemberCandidateButton->BadgeText);
  ChangeActiveButtonSet(response.MyProfile->Team->Role);
}

// At most one of the two menu buttons is visible, and any other role hides both. OnClick has shown
// both at initialisation, so it takes this call to hide them.
void TeamMemberTopButtonPanel::ChangeActiveButtonSet(CorvaneServer::TeamRoleKind role) {
  _captainButton->SetVisible(role == CorvaneServer::TeamRoleKind::Captain);
  _viceCaptainButton->SetVisible(role == CorvaneServer::TeamRoleKind::ViceCaptain);
}

// The popup follows the team's data by itself. Who has been removed meanwhile has no team to look at.
void TeamMemberTopButtonPanel::OpenDetail() {
  // The popup opens in the callback, not at the click, so the team id is checked on a new answer.
  Window()->TeamController()->GetTeamTop(Window()->OnError()).Subscribe(*this, [this](const auto& top) {
    if (top->Team->TeamId.empty()) return Window()->LoadTopScreen();
    Common::PopUp().Custom(Window()->TeamPopupScreen()->TeamDetailPopup).Show();
  });
}
