#pragma once
#include "game/framework/window/ScreenChanger.h"
#include "game/framework/window/WindowBase.h"
#include "game/net/records/fwd.h"
#include "game/team/TeamRefusal.h"

class TeamController;
class TeamData;
class TeamPopupScreen;
class TeamTeamSearchScreen;

// One of seven screens at a time. Whatever changes the player's team or role ends in LoadTopScreen.
class TeamWindow : public WindowBase {
public:
  // The window that a screen, panel or popup of it stands in.
  static engine::Ref<TeamWindow> Of(const CorvaneBehaviour& part) { return engine::As<TeamWindow>(part.RootWindow); }

  void OnInitialization() override;
  void OnShow() override;
  // Every code leads to the top.
  void SetTransitionCode(const std::optional<TransitionCode>& code) override;
  void Return() override;

  // Closes this window and builds a new one.
  void LoadTopScreen();
  void LoadMemberCandidateScreen();
  void LoadCaptainMenuScreen();
  void LoadViceCaptainMenuScreen();
  void LoadTeamSearchScreen();
  void LoadUserSearchScreen();

  // The direction of the next wipes.
  void SetTransition() { _screens.SetTransition(); }
  void SetReturnTransition() { _screens.SetReturnTransition(); }

  // For the controller: a code that the rules don't name shows its message and then reloads the top.
  AnyApiCall::RefusalCallback OnError(TeamRefusal::Rules rules = {}, TeamRefusal::Actions actions = {});
  engine::Callback TopLoader();

  engine::Ref<::TeamController> TeamController();
  engine::Ref<::TeamData> TeamData();
  engine::Ref<::TeamPopupScreen> TeamPopupScreen();
  // None unless it is open.
  engine::Ref<::TeamTeamSearchScreen> TeamTeamSearchScreen() const;

private:
  void ShowTop(const CorvaneServer::TeamResponse& top);

  ScreenChanger _screens{*this};
  FIELDS_ON(WindowBase)
};
