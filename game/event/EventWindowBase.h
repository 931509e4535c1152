#pragma once
#include "game/framework/Common.h"
#include "game/framework/edge/CommonHeaderScreen.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/ScreenChanger.h"
#include "game/framework/window/WindowBase.h"
#include "game/net/records/Kinds.h"
#include "game/quest/IQuestSelectWindow.h"
#include "game/quest/fwd.h"

// What the windows of the four events share: a top screen and a unit screen, the ways between them, and the ways out
// to an episode or the missions.
class EventWindowBase : public WindowBase, public IQuestSelectWindow {
public:
  std::string StageId;  // that a code has asked for, else empty

  // To the quest menu from the top screen, and to that from all others.
  void Return() override;
  void ChooseStage(CorvaneServer::QuestKind kind, const QuestStageRecord& stage) override;
  virtual void LoadTopScreen();
  virtual void LoadUnitScreen();
  const std::string& CurrentScreenName() const { return _screens.CurrentScreenName(); }

  // The window opens anew with its own name and these parameters when the episode has ended.
  void PlayEpisode(const std::string& assetName, const std::vector<std::string>& returnParameters) const;
  // The callback comes when the missions have closed, if a reward was received.
  void OpenMissions(const std::vector<engine::Rec<CorvaneServer::MissionCategoryResponse>>& categories,
                    engine::Callback received);
  // Without panels the header is the usual one.
  static void ShowEdge(const std::string& title, const std::string& guide,
                       const std::vector<CommonHeaderScreen::ComponentKind>& header = {});

protected:
  // Each answer opens one of the popups that the event's popup screen holds.
  template <class TScreen, class TPopUp, class TAnswer>
  void OpenWith(engine::Rx<engine::Rec<TAnswer>>& answer, engine::Ref<TPopUp> TScreen::*popUp) {
    answer.Changes().Subscribe(*this, [=, this](const auto& value) {
      Common::PopUp().Custom((*GetScreen<TScreen>()).*popUp).SetData(*value).Show();
    });
  }

  struct Event {
    CorvaneServer::QuestKind Kind;
    const char* CodeName;  // also that of its first guide
    const char* Music;     // a location
    const char *TopScreen, *UnitScreen;
  };

  explicit EventWindowBase(const Event& event) : _event(event) {}

  // Forgets the stage, and gives the parts of the code behind the window's name.
  std::vector<std::string> BeginCode(const std::optional<TransitionCode>& code);
  void PlayMusic() const;
  // That of the window's name, or of its code with one parameter; once the opening's reward has been put away.
  void PlayFirstGuide(const std::string& parameter = "");
  void AddTopScreen() { _screens.AddScreens({_event.TopScreen}); }
  // For each top answer, with the stage in it that StageId names. While no screen is there yet, it adds the unit screen
  // if that stage can be fought and else the top screen, which asks for itself; then it returns true.
  bool AddRequestedScreen(const QuestStageRecord& stage, CorvaneServer::QuestSelectorQuestScheduleKind schedule);
  // None unless it stands and is to stay: a late answer must not make a screen.
  template <class T>
  engine::Ref<T> StandingScreen(const std::string& name) const {
    if (CurrentScreenName() != name || _screens.IsReplacementDue()) return {};
    for (const auto& screen : _screens.Screens()) {
      if (auto wanted = engine::As<T>(screen)) return wanted;
    }
    return {};
  }
  void ChangeScreen(const std::string& name) { _screens.ChangeScreensWithTransition({name}, ChangeTo(name)); }
  // What goes with a change to that screen: the deck's world is hidden.
  virtual ScreenChange ChangeTo(const std::string& name);

  ScreenChanger _screens{*this};

private:
  Event _event;
  engine::SubscriptionSlot _missionsClosed;

  FIELDS_ON(WindowBase)
};
