#pragma once
#include "game/framework/window/ScreenChanger.h"
#include "game/framework/window/WindowBase.h"
#include "game/quest/IQuestSelectWindow.h"
#include "game/quest/QuestSelectTransitionParams.h"

class EpisodeSelectController;

// From the menu of the kinds of quests to the start of a battle, one screen at a time.
class QuestSelectWindow : public WindowBase, public IQuestSelectWindow {
public:
  using Params = QuestSelectTransitionParams;

  void OnInitialization() override;
  void SetTransitionCode(const std::optional<TransitionCode>& code) override;
  void Return() override;
  void OnNewDay() override;
  void PublicReturn() { Return(); }

  engine::Ref<::EpisodeSelectController> EpisodeSelectController();
  const std::string& CurrentScreenName() const { return _screens.CurrentScreenName(); }

  // The direction of the wipe from now on: onward, or back.
  QuestSelectWindow& SetTransition();
  void SetReturnTransition() { _screens.SetReturnTransition(); }

  void LoadKindScreen();
  void LoadNormalScreen(const Params& params = {});
  void LoadWeekDayScreen(const Params& params = {});
  void LoadChallengeScreen(const Params& params = {});
  void LoadSoloRaidScreen(const Params& params = {});
  void LoadUnitScreen(const Params& params);
  // Makes it the current stage and goes on to its start screen.
  void ChooseStage(CorvaneServer::QuestKind kind, const QuestStageRecord& stage) override;

  // The frame of all screens but the start screen.
  static void ShowEdge(const std::string& title);

private:
  void LoadScreenOfKind(CorvaneServer::QuestKind kind, const char* screenName, const Params& params);
  void ChangeScreen(const char* screenName, const Params& params);
  void ReturnFromUnitScreen();
  // The current chapter at the current difficulty.
  Params CurrentParams(CorvaneServer::QuestKind kind);

  ScreenChanger _screens{*this};
  FIELDS_ON(WindowBase)
};
