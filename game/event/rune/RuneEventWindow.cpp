/*
 * Routes the rune event's transition codes to a chapter, a stage or the top screen, and hands out
 * the event's data and controllers. SetTransitionCode stores the wanted chapter and stage, and a
 * quest code then requests the top. TakeTop, subscribed to TopResponse in OnInitialization, looks
 * the wish up in the answer and either has the base add the requested screen or fills the top
 * screen if it stands.
 */
#include "game/event/rune/RuneEventWindow.h"

#include "game/core/define/Name.h"
#include "game/core/define/Transition.h"
#include "game/event/EventUnitScreen.h"
#include "game/event/rune/RuneEventController.h"
#include "game/event/rune/RuneEventData.h"
#include "game/event/rune/RuneEventDirectionController.h"
#include "game/event/rune/RuneEventGenerateScreen.h"
#include "game/event/rune/RuneEventScreen.h"
#include "game/net/records/Quests.h"

class RuneEventUnitScreen : public EventUnitScreen {
  FIELDS_ON(EventUnitScreen)
};

REGISTER(RuneEventWindow);
REGISTER(RuneEventUnitScreen);

RuneEventWindow::RuneEventWindow()
    : EventWindowBase({CorvaneServer::QuestKind::RuneEvent, Define::TransitionCode::Root::RuneEvent,
                       Define::Name::Bgm::RuneEvent, Define::RuneEvent::Screen::Top, Define::RuneEvent::Screen::Unit}) {
}

void RuneEventWindow::OnInitialization() {
  RuneEventData()->TopResponse.Changes().Subscribe(*this, [this](const auto& top) { TakeTop(top); });
  SetReturn();
}

void RuneEventWindow::SetTransitionCode(const std::optional<TransitionCode>& code) {
  std::vector<std::string> parts = BeginCode(code);
  // A bare "quest" without a chapter doesn't count and leads to the top screen.
  bool isQuest = parts.size() >= 2 && parts[0] == "quest";
  RuneEventData()->ChapterId = isQuest ? parts[1] : "";
  if (isQuest) {
    if (parts.size() >= 3) StageId = parts[2];
    // The chapter and stage are stored before the request, since TakeTop looks them up in the
    // answer. If the request fails, the top screen still opens.
    RuneEventController()->GetRuneEventTop().OnFailed(*this, [this] { AddTopScreen(); });
    return;
  }
  if (!parts.empty() && parts[0] == "episode") PlayFirstGuide();
  AddTopScreen();
}

void RuneEventWindow::TakeTop(const engine::Rec<CorvaneServer::RuneEventTopResponse>& top) {
  ::RuneEventData& data = *RuneEventData();
  data.QuestId = top->QuestId;
  QuestStageRecord requested;
  if (const auto& chapters = top->ChapterList; !chapters.empty()) {
    // An unknown chapter falls back to the first one, while an unknown stage leaves requested
    // unset.
    auto found = std::ranges::find(chapters, data.ChapterId, [](const auto& one) { return one->ChapterId; });
    data.CurrentChapter.SetForced(found != chapters.end() ? *found : chapters.front());
    for (const QuestStageRecord& stage : data.CurrentChapter.Value()->StageList) {
      if (stage->StageId == StageId) requested = stage;
    }
  }
  if (AddRequestedScreen(requested, top->ScheduleKind)) return;
  if (auto screen = StandingScreen<RuneEventScreen>(Define::RuneEvent::Screen::Top)) screen->SetData(*top);
}

void RuneEventWindow::LoadTopScreen() {
  RuneEventData()->ChapterId.clear();
  EventWindowBase::LoadTopScreen();
}

void RuneEventWindow::LoadGenerateScreen() {
  _screens.SetTransition();
  ChangeScreen(Define::RuneEvent::Screen::Generate);
}

// Needs a current chapter, so a top with at least one chapter must have come first.
std::optional<IQuestSelectWindow::EventChapter> RuneEventWindow::DropListChapter() {
  return EventChapter{CorvaneServer::QuestKind::RuneEvent, RuneEventData()->CurrentChapter.Value()->ChapterId};
}

// Inside the class these methods hide the types of the same names, hence the leading :: on the
// types.
engine::Ref<RuneEventData> RuneEventWindow::RuneEventData() { return GetData<::RuneEventData>(); }
engine::Ref<RuneEventController> RuneEventWindow::RuneEventController() {
  return GetController<::RuneEventController>();
}

engine::Ref<RuneEventDirectionController> RuneEventWindow::RuneEventDirectionController() {
  return GetController<::RuneEventDirectionController>();
}

engine::Ref<RuneEventGenerateScreen> RuneEventWindow::GenerateScreen() const {
  return StandingScreen<RuneEventGenerateScreen>(Define::RuneEvent::Screen::Generate);
}
