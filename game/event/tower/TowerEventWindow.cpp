/*
 * Turns a transition code into the screens of the tower event and hands the server's answers on to
 * them. SetTransitionCode either adds the top screen at once or remembers a stage and asks for the
 * top. Each change of that answer runs TakeTop, which first copies the ids into the shared
 * TowerEventData and then opens the requested screen or refreshes the top that already stands. Two
 * further responses are tied to popups, whose templates TowerEventPopupScreen holds.
 */
#include "game/event/tower/TowerEventWindow.h"

#include "game/core/define/Event.h"
#include "game/core/define/Name.h"
#include "game/core/define/Transition.h"
#include "game/event/EventUnitScreen.h"
#include "game/event/tower/TowerEventCaptureInfoPopup.h"
#include "game/event/tower/TowerEventController.h"
#include "game/event/tower/TowerEventData.h"
#include "game/event/tower/TowerEventFirstRewardPopup.h"
#include "game/event/tower/TowerEventScreen.h"
#include "game/net/records/Episodes.h"
#include "game/net/records/Quests.h"
#include "game/story/select/EpisodeSelectController.h"

class TowerEventUnitScreen : public EventUnitScreen {
  FIELDS_ON(EventUnitScreen)
};

class TowerEventPopupScreen : public ScreenBase {
public:
  // Templates, until they have been made.
  engine::Ref<::TowerEventFirstRewardPopup> TowerEventFirstRewardPopup;
  // The leading :: is needed because the member has the name of its class.
  engine::Ref<::TowerEventCaptureInfoPopup> TowerEventCaptureInfoPopup;

  void OnInitialization() override {
    Make(TowerEventFirstRewardPopup, TowerEventCaptureInfoPopup);
    Show();
  }

  FIELDS_ON(ScreenBase, TowerEventFirstRewardPopup, TowerEventCaptureInfoPopup)
};

REGISTER(TowerEventWindow);
REGISTER(TowerEventUnitScreen);
REGISTER(TowerEventPopupScreen);

TowerEventWindow::TowerEventWindow()
    : EventWindowBase({CorvaneServer::QuestKind::Tower, Define::TransitionCode::Root::TowerEvent,
                       Define::Name::Bgm::TowerEvent, Define::TowerEvent::Screen::Top,
                       Define::TowerEvent::Screen::Unit}) {}

void TowerEventWindow::OnInitialization() {
  SetReturn();
  // TowerEventData's response is the only way into TakeTop, so a change reaches the screens
  // whoever asked for it.
  TowerEventData()->TopResponse.Changes().Subscribe(*this, [this](const auto& top) { TakeTop(top); });
  OpenWith(TowerEventData()->GetFirstRewardResponse, &TowerEventPopupScreen::TowerEventFirstRewardPopup);
  OpenWith(TowerEventData()->CaptureInfoResponse, &TowerEventPopupScreen::TowerEventCaptureInfoPopup);
}

void TowerEventWindow::SetTransitionCode(const std::optional<TransitionCode>& code) {
  std::vector<std::string> parts = BeginCode(code);
  // "towerEvent/quest/12" arrives here as "quest" and "12". No screen is added yet, since the
  // stage's record comes only with the answer; TakeTop looks it up by StageId. If the request
  // fails, the top screen is added instead.
  if (parts.size() >= 2 && parts[0] == "quest") {
    StageId = parts[1];
    TowerEventController()->GetTowerEventTop().OnFailed(*this, [this] { AddTopScreen(); });
    return;
  }
  // This case falls through to AddTopScreen, so the top follows in any case. The guide needs a
  // fourth part, "opening".
  if (parts.size() >= 3 && parts[0] == "episode") {
    GetController<EpisodeSelectController>()->ReadEpisode({CorvaneServer::EpisodeStoryKind::Tower, parts[1], parts[2]});
    if (parts.size() >= 4 && parts[3] == "opening") PlayFirstGuide();
  }
  AddTopScreen();
}

void TowerEventWindow::TakeTop(const engine::Rec<CorvaneServer::TowerTopResponse>& top) {
  ::TowerEventData& data = *TowerEventData();
  data.QuestId = top->QuestId;
  data.CurrentDifficulty = top->CurrentDifficultyKind;
  data.EpisodeChapterId = top->EpisodeChapterId;
  // Without a floor of that id, as when no stage was requested, an empty record is passed on.
  auto floor = std::ranges::find(top->StageList, StageId, [](const auto& one) { return one->Stage->StageId; });
  if (AddRequestedScreen(floor != top->StageList.end() ? (*floor)->Stage : QuestStageRecord(), top->ScheduleKind))
    return;
  if (auto screen = StandingScreen<TowerEventScreen>(Define::TowerEvent::Screen::Top)) screen->SetData(top);
}

// Inside the class these method names hide the classes of the same name, hence the :: in the
// template arguments.
engine::Ref<TowerEventData> TowerEventWindow::TowerEventData() { return GetData<::TowerEventData>(); }
engine::Ref<TowerEventController> TowerEventWindow::TowerEventController() {
  return GetController<::TowerEventController>();
}
