/*
 * Turns a transition code into the event's state, its music and its first screen.
 * SetTransitionCode stores the quest and the wanted panel, then either adds the top screen or,
 * when a stage is named, asks for the top answer first. Each new top answer passes through
 * TakeTop, which opens the requested screen or hands the data to the top screen if that stands.
 * Episodes leave the window with a code that leads back into it and reports them as read.
 */
#include "game/event/box/BoxGachaEventWindow.h"

#include "game/audio/SoundManager.h"
#include "game/card/core/CardController.h"
#include "game/core/define/Name.h"
#include "game/core/define/Transition.h"
#include "game/data/DataManager.h"
#include "game/event/box/BoxGachaEventCharacterController.h"
#include "game/event/box/BoxGachaEventController.h"
#include "game/event/box/BoxGachaEventData.h"
#include "game/event/box/BoxGachaEventPopupScreen.h"
#include "game/event/box/BoxGachaEventScreen.h"
#include "game/framework/Common.h"
#include "game/framework/window/TransitionCode.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/records/Episodes.h"
#include "game/net/records/Quests.h"
#include "game/puppet/assets/OutGame3dController.h"
#include "game/puppet/model/swing/SwingManager.h"
#include "game/story/select/EpisodeSelectController.h"

REGISTER(BoxGachaEventWindow);

namespace {

constexpr const char* CollaborationQuestId = "9_4";
constexpr const char* CollaborationMusic = "sound_bgm_collabo_event_outgame_stg_01";

}  // namespace

BoxGachaEventWindow::BoxGachaEventWindow()
    : EventWindowBase({CorvaneServer::QuestKind::BoxGacha, Define::TransitionCode::Root::BoxGachaEvent,
                       Define::Name::Bgm::BoxGachaEvent, Define::BoxGachaEvent::Screen::Top,
                       Define::BoxGachaEvent::Screen::Unit}) {}

void BoxGachaEventWindow::OnInitialization() {
  SetReturn();
  BoxGachaEventData()->TopResponse.Changes().Subscribe(*this, [this](const auto& top) { TakeTop(top); });
}

// The character's hair swings at any quality.
void BoxGachaEventWindow::OnShow() {
  // Without a quality setting the swing is left alone, both here and in OnHide.
  if (Common::Data().CurrentQuality.Value()) Common::Swing().SetEnabled(true);
}

void BoxGachaEventWindow::OnHide() {
  // Hands the swing back to the player's quality setting, which OnShow had overridden.
  if (auto quality = Common::Data().CurrentQuality.Value())
    Common::Swing().SetEnabled(quality->EffectQualitySetting.UseSwingBone);
}

void BoxGachaEventWindow::OnNewDay() {
  bool showsBosses = BoxGachaEventData()->CurrentPanelKind.Value() == Define::BoxGachaEvent::PanelKind::Boss;
  // The boss list is asked for again just where it can be seen; its answer reaches the panel
  // through the screen's subscription.
  if (showsBosses && CurrentScreenName() == Define::BoxGachaEvent::Screen::Top) {
    BoxGachaEventController()->GetBossBattleList();
  }
}

void BoxGachaEventWindow::SetTransitionCode(const std::optional<TransitionCode>& code) {
  using enum Define::BoxGachaEvent::PanelKind;
  std::vector<std::string> parts = BeginCode(code);
  // Lets the code below read parts[1] to parts[4] without checking the size.
  // "boxGachaEvent/9_4/quest" gives "9_4", "quest" and three empty parts. The references taken
  // next would dangle if the vector were resized again after them.
  parts.resize(5);  // those that are missing are empty
  const std::string &questId = parts[0], &way = parts[1];
  if (questId.empty()) return Common::Window().Transit(TransitionCode(Define::TransitionCode::Root::Quest));
  BoxGachaEventData()->QuestId = questId;
  // A missing way and "episode" both lead to the quest panel.
  BoxGachaEventData()->CurrentPanelKind.Set(way == "boss" ? Boss : way == "itemGacha" ? Gacha : Quest);
  if (questId == CollaborationQuestId) {
    Common::Sound().PlayBgm(CollaborationMusic);
  } else {
    PlayMusic();
  }
  if (way == "episode") ReportEpisode(parts);
  // For "episode" the same part is a chapter, so it must not be taken for a stage.
  if (way == "quest" || way == "boss") StageId = parts[2];
  if (StageId.empty()) return AddTopScreen();
  // Answers come in order: the bosses are there when the top is searched for the stage.
  if (way == "boss") BoxGachaEventController()->GetBossBattleList();
  // Here the top screen is not added yet: TakeTop looks for the stage once the answer is in, and a
  // failure falls back to the top screen.
  BoxGachaEventController()->GetBoxGachaEventTop().OnFailed(*this, [this] { AddTopScreen(); });
}

void BoxGachaEventWindow::ReportEpisode(const std::vector<std::string>& parts) {
  if (parts[3].empty()) return;
  // The card list is fetched once the report has succeeded. The guide below does not wait for
  // that.
  GetController<EpisodeSelectController>()->ReadEpisode({CorvaneServer::EpisodeStoryKind::BoxGacha, parts[2], parts[3]},
                                                        {*this, [this] { CardController()->GetCardList(); }});
  if (parts[4] == "opening") PlayFirstGuide(parts[0]);
}

void BoxGachaEventWindow::PlayUnreadEpisode(const std::string& assetName, const std::string& episodeId,
                                            const std::string& tail) {
  // These become the parts that SetTransitionCode reads on the way back: quest, "episode",
  // chapter, episode. The tail brings its own slash, so "/opening" arrives as the fifth part,
  // where ReportEpisode looks for it.
  PlayEpisode(assetName,
              {BoxGachaEventData()->QuestId, "episode", BoxGachaEventData()->EpisodeChapterId, episodeId + tail});
}

void BoxGachaEventWindow::TakeTop(const engine::Rec<CorvaneServer::BoxGachaEventTopResponse>& top) {
  // When a requested screen was added, the top screen gets no data from this answer.
  if (AddRequestedScreen(BoxGachaEventData()->GetBoxGachaStageByStageId(StageId)->Stage, top->ScheduleKind)) return;
  if (auto screen = StandingScreen<BoxGachaEventScreen>(Define::BoxGachaEvent::Screen::Top)) screen->SetData(top);
}

void BoxGachaEventWindow::LoadUnitScreen() {
  EventWindowBase::LoadUnitScreen();
  CardController()->GetRuneList();
}

ScreenChange BoxGachaEventWindow::ChangeTo(const std::string& name) {
  ScreenChange change = EventWindowBase::ChangeTo(name);
  // The character's model is unloaded before the old screen closes, whichever screen comes next.
  change.BeforeClose = {*this, [this] { BoxGachaEventCharacterController()->UnloadPuppet(); }};
  return change;
}

std::optional<IQuestSelectWindow::EventChapter> BoxGachaEventWindow::DropListChapter() {
  return EventChapter{CorvaneServer::QuestKind::BoxGacha, BoxGachaEventData()->ChapterId};
}

// Inside the class these methods hide the types of the same name, hence the leading :: in the
// template arguments.
engine::Ref<BoxGachaEventData> BoxGachaEventWindow::BoxGachaEventData() { return GetData<::BoxGachaEventData>(); }
engine::Ref<BoxGachaEventController> BoxGachaEventWindow::BoxGachaEventController() {
  return GetController<::BoxGachaEventController>();
}
engine::Ref<BoxGachaEventCharacterController> BoxGachaEventWindow::BoxGachaEventCharacterController() {
  return GetController<::BoxGachaEventCharacterController>();
}
engine::Ref<BoxGachaEventPopupScreen> BoxGachaEventWindow::BoxGachaEventPopupScreen() {
  return GetScreen<::BoxGachaEventPopupScreen>();
}
engine::Ref<OutGame3dController> BoxGachaEventWindow::OutGame3dController() {
  return GetController<::OutGame3dController>();
}
