/*
 * Runs the team window from its first request to the way home. SetTransitionCode asks for the
 * team's top, and ShowTop picks the member or nonmember screen from the answer. The Load methods
 * then change screens inside this window, except LoadTopScreen, which transits to the team window
 * anew and so starts with fresh TeamData. Refusals come together in OnError, whose way out is that
 * same reload.
 */
#include "game/team/TeamWindow.h"

#include "game/audio/SoundManager.h"
#include "game/audio/SoundMaster.h"
#include "game/core/define/Name.h"
#include "game/core/define/Team.h"
#include "game/data/MasterManager.h"
#include "game/framework/Common.h"
#include "game/framework/edge/EdgeWindow.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/records/Teams.h"
#include "game/team/TeamController.h"
#include "game/team/TeamData.h"
#include "game/team/TeamPopupScreen.h"
#include "game/team/chat/ChatData.h"
#include "game/team/chat/ChatWindow.h"
#include "game/team/search/TeamTeamSearchScreen.h"

REGISTER(TeamWindow);

void TeamWindow::OnInitialization() {
  // Without the sound master the window opens all the same, just without starting its music.
  if (engine::Ref<SoundMaster> music = Common::Master().Sound()) {
    Common::Sound().PlayBgm(music->GetResourceName(Define::Name::Bgm::QuestTop));
  }
  SetReturn();
}

void TeamWindow::OnShow() { Common::MainCanvas().Edge()->SetMenu(true).SetHeader({}).Show(); }

// After a failure the window opens without a screen: its message lies beneath the loading window until then.
void TeamWindow::SetTransitionCode(const std::optional<TransitionCode>&) {
  TeamController()
      ->GetTeamTop(OnError())
      .OnFailed(*this, [this] { SetIsReady(true); })
      .Subscribe(*this, [this](const auto& top) { ShowTop(*top); });
}

void TeamWindow::ShowTop(const CorvaneServer::TeamResponse& top) {
  // An empty team id in the answer means that the player has no team. The chat learns it here as
  // well, and its polling follows IsTeamMember.
  bool isMember = !top.Team->TeamId.empty();
  Common::MainCanvas().ChatWindow()->ChatData()->IsTeamMember.Set(isMember);
  _screens.ChangeScreens({isMember ? Define::Team::Screen::MemberTop : Define::Team::Screen::NonmemberTop});
}

void TeamWindow::Return() {
  const std::string& screen = _screens.CurrentScreenName();
  // No screen and not ready means that the first request is still under way, so going back does
  // nothing. No screen but ready means that it failed; that counts as the top, and going back
  // leads home.
  if (screen.empty() && !IsReady()) return;
  bool isTop =
      screen.empty() || screen == Define::Team::Screen::MemberTop || screen == Define::Team::Screen::NonmemberTop;
  if (!isTop) return LoadTopScreen();
  Common::Window()
      .SetTransition(Define::Transition::VerticalOut, Define::Transition::VerticalIn)
      .Transit(TransitionCode(Define::TransitionCode::Root::Home));
}

void TeamWindow::LoadTopScreen() {
  // After a failed opening there is no screen name, so this flag is what makes Return do nothing
  // while the reload runs.
  SetIsReady(false);
  Common::PopUp().HideAll();
  Common::Window()
      .SetTransition(Define::Transition::HorizontalOut, Define::Transition::HorizontalIn)
      .Transit(TransitionCode(Define::TransitionCode::Root::Team));
}

// This and the screen changes below keep the window, and with it the answers that TeamData holds.
void TeamWindow::LoadMemberCandidateScreen() {
  _screens.ChangeScreensWithTransition({Define::Team::Screen::MemberCandidate});
}
void TeamWindow::LoadCaptainMenuScreen() { _screens.ChangeScreensWithTransition({Define::Team::Screen::CaptainMenu}); }
void TeamWindow::LoadViceCaptainMenuScreen() {
  _screens.ChangeScreensWithTransition({Define::Team::Screen::ViceCaptainMenu});
}
void TeamWindow::LoadTeamSearchScreen() { _screens.ChangeScreensWithTransition({Define::Team::Screen::TeamSearch}); }
void TeamWindow::LoadUserSearchScreen() { _screens.ChangeScreensWithTransition({Define::Team::Screen::UserSearch}); }

AnyApiCall::RefusalCallback TeamWindow::OnError(TeamRefusal::Rules rules, TeamRefusal::Actions actions) {
  // Replaces whatever Leave the caller passed, also the default that just hides the popups.
  actions.Leave = TopLoader();
  return TeamRefusal::Handler(*this, rules, std::move(actions));
}

engine::Callback TeamWindow::TopLoader() {
  return {*this, [this] { LoadTopScreen(); }};
}

// In this class the plain names mean these methods, so the types need the leading colons.
engine::Ref<::TeamController> TeamWindow::TeamController() { return GetController<::TeamController>(); }
engine::Ref<::TeamData> TeamWindow::TeamData() { return GetData<::TeamData>(); }
engine::Ref<::TeamPopupScreen> TeamWindow::TeamPopupScreen() { return GetScreen<::TeamPopupScreen>(); }

engine::Ref<::TeamTeamSearchScreen> TeamWindow::TeamTeamSearchScreen() const {
  // The list is empty until ShowTop has run, and front() needs an element.
  return _screens.Screens().empty() ? nullptr : engine::As<::TeamTeamSearchScreen>(_screens.Screens().front());
}
