#pragma once
#include "game/framework/component/Hold.h"
#include "game/framework/window/ScreenChanger.h"
#include "game/framework/window/WindowBase.h"
#include "game/quest/IQuestSelectWindow.h"
#include "game/raid/fwd.h"

// Shows the top, a boss or the deck. "teamRaid/quest/QUEST/STAGE" opens that boss, every other code the top.
class TeamRaidWindow : public WindowBase, public IQuestSelectWindow {
public:
  void OnInitialization() override;
  void SetTransitionCode(const std::optional<TransitionCode>& code) override;
  // One screen back, and from the top to the quest menu.
  void Return() override;
  void OnNewDay() override;
  void ChooseStage(CorvaneServer::QuestKind kind, const QuestStageRecord& stage) override;
  bool LimitsMainCards() override;

  void LoadTopScreen();
  void LoadBossDetailScreen();
  void LoadUnitScreen();
  // Through a hole, while the cameras zoom.
  void TopToBossDetail();
  void BossDetailToTop();
  const std::string& CurrentScreenName() const { return _screens.CurrentScreenName(); }
  static void ShowEdge(const std::string& title);

  engine::Ref<::TeamRaidData> TeamRaidData();
  engine::Ref<::TeamRaidController> TeamRaidController();
  engine::Ref<::TeamRaidWorldController> TeamRaidWorldController();
  engine::Ref<::TeamRaidPopupScreen> TeamRaidPopupScreen();

private:
  void ChangeScreen(const char* name, engine::Callback outAction = {}, engine::Callback inAction = {});
  // Calls the screen of that class if it is there; none is made for it.
  template <class T>
  engine::Callback OnScreen(void (T::*animation)());

  ScreenChanger _screens{*this, ScreenChanger::Showing::WhenReady};
  FIELDS_ON(WindowBase)
};

// A screen, panel or popup with the way to the parts of the raid's window.
template <class TBase>
class TeamRaidPart : public TBase {
protected:
  TeamRaidWindow& Window() const { return *engine::As<TeamRaidWindow>(this->RootWindow); }
  TeamRaidData& Data() const { return *Window().TeamRaidData(); }
  TeamRaidController& Controller() const { return *Window().TeamRaidController(); }
  TeamRaidWorldController& Worlds() const { return *Window().TeamRaidWorldController(); }
  TeamRaidPopupScreen& Popups() const { return *Window().TeamRaidPopupScreen(); }
};

// For the routine that loads a screen. After a failure the player has read why, and can go back.
inline Hold ReadyAtEnd(engine::Ref<ScreenBase> screen) {
  return Hold([screen] {
    if (screen) screen->SetIsReady(true);
  });
}
