/*
 * Moves the player between an event's top screen, its unit screen, the quest menu and episodes.
 * BeginCode takes a transition code apart, AddRequestedScreen then places the first screen when a
 * top answer is there, and later changes go through ChangeScreen with whatever ChangeTo adds to
 * them. The chosen stage is handed on through the shared quest select data, and the deck
 * controller is shared with the unit screen, so leaving that screen has to look after both its
 * deck and its world.
 */
#include "game/event/EventWindowBase.h"

#include "game/audio/SoundManager.h"
#include "game/audio/SoundMaster.h"
#include "game/card/deck/DeckController.h"
#include "game/core/define/Transition.h"
#include "game/data/MasterManager.h"
#include "game/framework/edge/EdgeWindow.h"
#include "game/framework/guide/GuideManager.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "game/framework/window/TransitionCode.h"
#include "game/framework/window/UiManager.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/records/Quests.h"
#include "game/quest/QuestDeparture.h"
#include "game/quest/QuestSelectData.h"
#include "game/services/mission/MissionWindow.h"

// Drops the stage that an earlier code asked for, so a caller must set StageId after this call and
// not before. Without a code the result is empty.
std::vector<std::string> EventWindowBase::BeginCode(const std::optional<TransitionCode>& code) {
  StageId.clear();
  QuestSelectData()->CurrentQuestKind.Set(_event.Kind);
  _screens.SetTransition();
  return code ? code->Params : std::vector<std::string>();
}

bool EventWindowBase::AddRequestedScreen(const QuestStageRecord& stage,
                                         CorvaneServer::QuestSelectorQuestScheduleKind schedule) {
  // Top answers can come again while a screen stands. From then on the answer is false and the
  // player stays where she is.
  if (!CurrentScreenName().empty()) return false;
  // A released stage is not enough: once the event's period is over, a code that names it still
  // leads to the top screen.
  if (stage->HasReleased && schedule == CorvaneServer::QuestSelectorQuestScheduleKind::InPeriod) {
    QuestSelectData()->CurrentStageData.SetForced(stage);
    _screens.AddScreens({_event.UnitScreen});
  } else {
    AddTopScreen();
  }
  return true;
}

void EventWindowBase::ChooseStage(CorvaneServer::QuestKind, const QuestStageRecord& stage) {
  // The stage is stored before the change begins, so that the unit screen finds the new one.
  QuestSelectData()->CurrentStageData.Set(stage);
  _screens.SetTransition();
  LoadUnitScreen();
}

void EventWindowBase::LoadTopScreen() {
  StageId.clear();
  ChangeScreen(_event.TopScreen);
}

void EventWindowBase::LoadUnitScreen() { ChangeScreen(_event.UnitScreen); }

ScreenChange EventWindowBase::ChangeTo(const std::string&) {
  // The deck's world is hidden between the two screens and not at once, as the old screen may
  // still be showing it.
  return {.AlsoUnready = {DeckController()}, .BetweenScreens = {*this, [this] { DeckController()->HideWorld(); }}};
}

void EventWindowBase::Return() {
  _screens.SetReturnTransition();
  // Saved while the unit screen is still the current one; after the change below this test would
  // no longer hold.
  if (CurrentScreenName() == _event.UnitScreen) DeckController()->SaveDeck();
  // An empty name means that no screen was placed yet. Going back then leaves for the quest menu
  // instead of building a top screen first.
  if (CurrentScreenName() != _event.TopScreen && !CurrentScreenName().empty()) return LoadTopScreen();
  Common::Window()
      .SetTransition(Define::Transition::HorizontalLOut, Define::Transition::HorizontalLIn)
      .Transit(TransitionCode(Define::TransitionCode::Root::Quest));
}

void EventWindowBase::PlayEpisode(const std::string& assetName,
                                  const std::vector<std::string>& returnParameters) const {
  // With the code name "event" and the parameters "9_1" and "3" this gives "event/9_1/3". Without
  // parameters it is the bare name.
  std::string code = _event.CodeName;
  for (const std::string& parameter : returnParameters) code += "/" + parameter;
  QuestDeparture::LoadEpisodeScene(assetName, code);
}

void EventWindowBase::OpenMissions(const std::vector<engine::Rec<CorvaneServer::MissionCategoryResponse>>& categories,
                                   engine::Callback received) {
  MissionWindow& window = *Common::MainCanvas().MissionWindow();
  window.SetEventMissionData(categories, false);
  window.Show();
  _missionsClosed.Subscribe(window.OnClosedAfterReceivedAsObservable(), *this, [received] { received(); });
}

void EventWindowBase::ShowEdge(const std::string& title, const std::string& guide,
                               const std::vector<CommonHeaderScreen::ComponentKind>& header) {
  EdgeWindow& edge = Common::MainCanvas().Edge()->SetMenu(true).SetTitle(title).SetInformationButton(guide);
  (header.empty() ? edge.SetHeaderDefault() : edge.SetHeader(header)).ShowInformationButton().Show();
}

void EventWindowBase::PlayMusic() const {
  // While the sound master is absent, nothing is played.
  if (auto music = Common::Master().Sound()) Common::Sound().PlayBgm(music->GetResourceName(_event.Music));
}

void EventWindowBase::PlayFirstGuide(const std::string& parameter) {
  // Looks every frame until the window is ready, no scene is changing and no popup is open, then
  // plays once. The code is built now and captured by value, because the parameter's reference is
  // gone by that time.
  engine::EveryFrame()
      .Where([this] { return IsReady() && !Common::SceneTransition().IsChanging() && !Common::PopUp().IsOpen(); })
      .First()
      .Subscribe(*this, [code = _event.CodeName + (parameter.empty() ? "" : "/" + parameter)] {
        Common::Ui().Guide().PlayFirstGuide(code);
      });
}
