/*
 * Leads from a transition code or a tap to one quest screen at a time, and back again.
 * SetTransitionCode opens the first screen; after that the Load methods go through ChangeScreen,
 * which hands the parameters to the ScreenChanger. The kind, chapter, stage and difficulty live in
 * QuestSelectData, and the way back is worked out from them and from the current screen's name,
 * not from a history. Set the direction of the wipe before changing screens, because it stays as
 * last set.
 */
#include "game/quest/QuestSelectWindow.h"

#include "game/audio/SoundManager.h"
#include "game/audio/SoundMaster.h"
#include "game/card/deck/DeckController.h"
#include "game/core/define/Name.h"
#include "game/core/define/Quest.h"
#include "game/data/MasterManager.h"
#include "game/framework/Common.h"
#include "game/framework/edge/EdgeWindow.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/records/Episodes.h"
#include "game/quest/QuestSelectController.h"
#include "game/quest/QuestSelectData.h"
#include "game/story/select/EpisodeSelectController.h"

REGISTER(QuestSelectWindow);

namespace {

const char* QuestScreenNameOf(QuestSelectTransitionParams::Screen screen) {
  using Screen = QuestSelectTransitionParams::Screen;
  switch (screen) {
    case Screen::Unit:
      return Define::Quest::Screen::QuestSelectUnit;
    case Screen::Normal:
      return Define::Quest::Screen::QuestSelectNormal;
    case Screen::WeekDay:
      return Define::Quest::Screen::QuestSelectDayOfWeek;
    case Screen::Challenge:
      return Define::Quest::Screen::QuestSelectChallenge;
    case Screen::SoloRaid:
      return Define::Quest::Screen::QuestSelectSoloRaid;
    // Category ends up here, and with it every code whose kind has no screen.
    default:
      return Define::Quest::Screen::QuestSelectKind;
  }
}

}  // namespace

void QuestSelectWindow::OnInitialization() {
  // Without sound data the window opens all the same, only without asking for its music.
  if (engine::Ref<SoundMaster> music = Common::Master().Sound()) {
    Common::Sound().PlayBgm(music->GetResourceName(Define::Name::Bgm::QuestTop));
  }
  SetReturn();
}

engine::Ref<EpisodeSelectController> QuestSelectWindow::EpisodeSelectController() {
  // The method hides the class of the same name, so the :: is needed to name the type.
  return GetController<::EpisodeSelectController>();
}

void QuestSelectWindow::SetTransitionCode(const std::optional<TransitionCode>& code) {
  SetTransition();
  // Without a code the defaults lead to the menu.
  auto params = code ? std::make_shared<Params>(*code) : std::make_shared<Params>();
  // Before the screen asks for its lists, which then know of it.
  if (params->IsEpisodeReward) {
    EpisodeSelectController()->ReadEpisode(
        {CorvaneServer::EpisodeStoryKind::Story, params->ChapterId, params->StageId});
  }
  // Default parameters say Main, so without a code they must not overwrite the kind chosen
  // earlier.
  if (code) QuestSelectData()->CurrentQuestKind.Set(params->QuestKind);
  _screens.AddScreens({QuestScreenNameOf(params->NextScreen)}, params);
}

// Asks again only for what depends on the day: the weekday dungeons with their schedule, or the
// raid's stage. Other screens keep their answers.
void QuestSelectWindow::OnNewDay() {
  using Kind = CorvaneServer::QuestKind;
  std::string chapterId = QuestSelectData()->CurrentChapterId();
  if (CurrentScreenName() == Define::Quest::Screen::QuestSelectDayOfWeek) {
    QuestSelectController()->GetChapterList(Kind::WeekDay);
    QuestSelectController()->GetWeekdayQuestInformation();
  } else if (CurrentScreenName() == Define::Quest::Screen::QuestSelectSoloRaid && !chapterId.empty()) {
    QuestSelectController()->GetSoloRaidStageInfo(Kind::SoloRaid, chapterId);
  }
}

// One step back: from the start screen to the screen of the kind, from there to the menu, and from
// the menu to the home window. After "quest/2/3/3_1_1" that makes three calls until home.
void QuestSelectWindow::Return() {
  SetReturnTransition();
  if (CurrentScreenName() == Define::Quest::Screen::QuestSelectKind) {
    Common::Window()
        .SetTransition(Define::Transition::VerticalOut, Define::Transition::VerticalIn)
        .Transit(TransitionCode(Define::TransitionCode::Root::Home));
  } else if (CurrentScreenName() == Define::Quest::Screen::QuestSelectUnit) {
    ReturnFromUnitScreen();
  } else {
    LoadKindScreen();
  }
}

void QuestSelectWindow::ReturnFromUnitScreen() {
  using Kind = CorvaneServer::QuestKind;
  // Saved before the change of screen begins, since that involves the DeckController as well.
  DeckController()->SaveDeck();
  // The kind comes from the data, where LoadScreenOfKind or a code has put it. LoadUnitScreen does
  // not record the kind in its own parameters, so it has no say in where this leads.
  Params params = CurrentParams(QuestSelectData()->CurrentQuestKind.Value());
  switch (params.QuestKind) {
    case Kind::Main:
      return LoadNormalScreen(params);
    case Kind::WeekDay:
      return LoadWeekDayScreen(params);
    case Kind::SoloRaid:
      return LoadSoloRaidScreen(params);
    // Every kind not named above returns to the challenge screen.
    default:
      return LoadChallengeScreen(params);
  }
}

QuestSelectWindow& QuestSelectWindow::SetTransition() {
  _screens.SetTransition();
  return *this;
}

// Leaves the current kind and chapter in the data; only the parameters are empty.
void QuestSelectWindow::LoadKindScreen() { ChangeScreen(Define::Quest::Screen::QuestSelectKind, {}); }

void QuestSelectWindow::LoadNormalScreen(const Params& params) {
  LoadScreenOfKind(CorvaneServer::QuestKind::Main, Define::Quest::Screen::QuestSelectNormal, params);
}

void QuestSelectWindow::LoadWeekDayScreen(const Params& params) {
  LoadScreenOfKind(CorvaneServer::QuestKind::WeekDay, Define::Quest::Screen::QuestSelectDayOfWeek, params);
}

void QuestSelectWindow::LoadChallengeScreen(const Params& params) {
  LoadScreenOfKind(CorvaneServer::QuestKind::Challenge, Define::Quest::Screen::QuestSelectChallenge, params);
}

void QuestSelectWindow::LoadSoloRaidScreen(const Params& params) {
  LoadScreenOfKind(CorvaneServer::QuestKind::SoloRaid, Define::Quest::Screen::QuestSelectSoloRaid, params);
}

void QuestSelectWindow::LoadUnitScreen(const Params& params) {
  ChangeScreen(Define::Quest::Screen::QuestSelectUnit, params);
}

// The stage is stored before the change, so that the start screen finds it. SetTransition is
// called because an earlier Return may have left the wipe running backwards.
void QuestSelectWindow::ChooseStage(CorvaneServer::QuestKind kind, const QuestStageRecord& stage) {
  Params params = CurrentParams(kind);
  params.StageId = stage->StageId;
  params.NextScreen = Params::Screen::Unit;
  QuestSelectData()->CurrentStageData.Set(stage);
  SetTransition().LoadUnitScreen(params);
}

// StageId stays empty and NextScreen stays Category. For a way back that is enough: ChangeScreen
// goes by the name it is given, not by NextScreen.
QuestSelectTransitionParams QuestSelectWindow::CurrentParams(CorvaneServer::QuestKind kind) {
  Params params;
  params.QuestKind = kind;
  params.ChapterId = QuestSelectData()->CurrentChapterId();
  params.DifficultyKind = QuestSelectData()->CurrentDifficulty.Value();
  return params;
}

void QuestSelectWindow::LoadScreenOfKind(CorvaneServer::QuestKind kind, const char* screenName, const Params& params) {
  // Set before the screen changes, so that the new one can rely on it. The kind inside params is
  // not looked at: LoadWeekDayScreen() without arguments passes on parameters that still say Main.
  QuestSelectData()->CurrentQuestKind.Set(kind);
  ChangeScreen(screenName, params);
}

void QuestSelectWindow::ChangeScreen(const char* screenName, const Params& params) {
  // The parameters are copied into shared ownership because the argument may be a temporary, such
  // as the {} of LoadKindScreen, that is gone once this returns.
  ScreenChange change{.Params = std::make_shared<Params>(params),
                      .AlsoUnready = {DeckController()},
                      .BetweenScreens = {*this, [this] { DeckController()->HideWorld(); }}};
  _screens.ChangeScreensWithTransition({screenName}, change);
}

void QuestSelectWindow::ShowEdge(const std::string& title) {
  Common::MainCanvas().Edge()->SetMenu(true).SetTitle(title).SetHeaderDefault().HideInformationButton().Show();
}
