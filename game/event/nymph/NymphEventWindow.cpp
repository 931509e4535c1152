/*
 * Turns a transition code into the event's first screen, and changes in the shared event data into
 * screens and popups. A quest code waits for the top answer, from which TakeTop chooses the
 * screen; other codes add the top screen at once. Later top answers take the same path through
 * TakeTop and refill the top screen if it stands.
 */
#include "game/event/nymph/NymphEventWindow.h"

#include "game/core/define/Event.h"
#include "game/core/define/Name.h"
#include "game/core/define/Transition.h"
#include "game/event/EventUnitScreen.h"
#include "game/event/nymph/NymphEventController.h"
#include "game/event/nymph/NymphEventData.h"
#include "game/event/nymph/NymphEventRankingPopup.h"
#include "game/event/nymph/NymphEventRankingRewardPopup.h"
#include "game/event/nymph/NymphEventScreen.h"
#include "game/net/records/Episodes.h"
#include "game/net/records/Quests.h"
#include "game/story/select/EpisodeSelectController.h"

class NymphEventUnitScreen : public EventUnitScreen {
  FIELDS_ON(EventUnitScreen)
};

// The fields have the same names as the popup types, hence the leading colons. The window picks a
// popup by a pointer to its field.
class NymphEventPopupScreen : public ScreenBase {
public:
  // Templates, until they have been made.
  engine::Ref<::NymphEventRankingPopup> NymphEventRankingPopup;
  engine::Ref<::NymphEventRankingRewardPopup> NymphEventRankingRewardPopup;

  void OnInitialization() override {
    Make(NymphEventRankingPopup, NymphEventRankingRewardPopup);
    Show();
  }

  FIELDS_ON(ScreenBase, NymphEventRankingPopup, NymphEventRankingRewardPopup)
};

REGISTER(NymphEventWindow);
REGISTER(NymphEventUnitScreen);
REGISTER(NymphEventPopupScreen);

NymphEventWindow::NymphEventWindow()
    : EventWindowBase({CorvaneServer::QuestKind::NymphEvent, Define::TransitionCode::Root::NymphEvent,
                       Define::Name::Bgm::NymphEvent, Define::NymphEvent::Screen::Top,
                       Define::NymphEvent::Screen::Unit}) {}

void NymphEventWindow::OnInitialization() {
  PlayMusic();
  SetReturn();
  // Must be in place before SetTransitionCode asks for the top, since TakeTop is what opens the
  // screen for a quest code.
  NymphEventData()->TopResponse.Changes().Subscribe(*this, [this](const auto& top) { TakeTop(top); });
  OpenWith(NymphEventData()->RankingList, &NymphEventPopupScreen::NymphEventRankingPopup);
  OpenWith(NymphEventData()->RankingRewardList, &NymphEventPopupScreen::NymphEventRankingRewardPopup);
}

void NymphEventWindow::SetTransitionCode(const std::optional<TransitionCode>& code) {
  std::vector<std::string> parts = BeginCode(code);
  // For the parts "quest" and "12", StageId becomes "12" and no screen is added yet, because
  // TakeTop needs the answer's stage list. If the call fails, the top screen is the fallback.
  if (parts.size() >= 2 && parts[0] == "quest") {
    StageId = parts[1];
    NymphEventController()->GetNymphEventTop().OnFailed(*this, [this] { AddTopScreen(); });
    return;
  }
  if (!parts.empty() && parts[0] == "episode") {
    // With "episode" alone the tab is opened; three parts report the episode as read first; a
    // fourth plays the guide in place of opening the tab. The top screen follows in each case.
    if (parts.size() >= 3) {
      GetController<EpisodeSelectController>()->ReadEpisode(
          {CorvaneServer::EpisodeStoryKind::Nymph, parts[1], parts[2]});
    }
    if (parts.size() >= 4) {
      PlayFirstGuide();
    } else {
      NymphEventData()->ActivateStory = true;
    }
  }
  AddTopScreen();
}

void NymphEventWindow::TakeTop(const engine::Rec<CorvaneServer::NymphEventTopResponse>& top) {
  ::NymphEventData& data = *NymphEventData();
  // Copied before a screen is added; DropListChapter reads QuestId from here.
  data.QuestId = top->QuestId;
  data.EpisodeChapterId = top->EpisodeChapterId;
  data.PossessionScore = top->CurrentBonusPoint;
  // A stage that is not in the list gives an empty record. If AddRequestedScreen returns true, the
  // top screen is left alone.
  auto stage = std::ranges::find(top->StageList, StageId, [](const auto& one) { return one->StageId; });
  if (AddRequestedScreen(stage != top->StageList.end() ? *stage : QuestStageRecord(), top->ScheduleKind)) return;
  if (auto screen = StandingScreen<NymphEventScreen>(Define::NymphEvent::Screen::Top)) screen->SetData(*top);
}

std::optional<IQuestSelectWindow::EventChapter> NymphEventWindow::DropListChapter() {
  return EventChapter{CorvaneServer::QuestKind::NymphEvent, NymphEventData()->QuestId};
}

engine::Ref<NymphEventData> NymphEventWindow::NymphEventData() { return GetData<::NymphEventData>(); }
engine::Ref<NymphEventController> NymphEventWindow::NymphEventController() {
  return GetController<::NymphEventController>();
}
