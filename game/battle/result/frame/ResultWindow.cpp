/*
 * Prepares the result window and turns a transition code into a running result. Initialization
 * fetches the controllers, hides both screens and marks the window ready; SetTransitionCode reads
 * the code and launches Start, which waits for that mark. Start stores the result kind in the
 * controller first and then shows the screen and starts the states, since those choose their
 * branches by it.
 */
#include "game/battle/result/frame/ResultWindow.h"

#include "engine/math/Numbers.h"
#include "game/battle/result/frame/ResultController.h"
#include "game/battle/result/frame/ResultScreenBase.h"
#include "game/boot/TutorialManager.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "game/net/records/Events.h"
#include "game/quest/QuestSelectController.h"

REGISTER(ResultWindow);

// Inside the class this name means the method, so the type in the template argument needs its
// leading "::". The other getters follow the same pattern.
engine::Ref<ResultController> ResultWindow::ResultController() { return GetController<::ResultController>(); }
engine::Ref<QuestSelectController> ResultWindow::QuestSelectController() {
  return GetController<::QuestSelectController>();
}
engine::Ref<ResultScreenBase> ResultWindow::QuestResultScreen() { return GetScreen<::QuestResultScreen>(); }
engine::Ref<ResultScreenBase> ResultWindow::SabbathResultScreen() { return GetScreen<::SabbathResultScreen>(); }

void ResultWindow::OnInitialization() {
  SetReturn();
  // The getters are called for their effect and their results dropped. Both screens begin hidden,
  // and the closing entry sets the readiness that Start awaits.
  AddTaskList({{*this, [this] { ResultController(); }},
               {*this, [this] { QuestSelectController(); }},
               {*this, [this] { QuestResultScreen()->Hide(); }},
               {*this, [this] { SabbathResultScreen()->Hide(); }}},
              {*this, [this] { SetIsReady(true); }});
}

ResultWindow& ResultWindow::SetStageData(CorvaneServer::QuestKind questKind, const std::string& chapterId,
                                         const std::string& stageId, const std::string& questId,
                                         const std::string& stageName, bool isBoss) {
  // The kind is tested first, so NymphEventBattleResult is read for that event alone; every other
  // kind counts as in period.
  bool inPeriod = questKind != CorvaneServer::QuestKind::NymphEvent ||
                  ResultController()->ResultData()->NymphEventBattleResult->InPeriod;
  // Fills the first seven fields in the order of their declaration, where the stage id precedes
  // the chapter id, unlike in the parameters. The remaining fields go back to their defaults.
  ResultController()->StageData = {stageId, chapterId, questKind, questId, stageName, inPeriod, isBoss};
  return *this;
}

void ResultWindow::SetTransitionCode(const std::optional<TransitionCode>& code) {
  // Without a code, with fewer than two parameters or without result data, nothing starts.
  // "result/0/1" gives the parameters "0" and "1", a quest with result kind 1; a first parameter
  // other than "0" means the arena.
  if (!code || code->Params.size() < 2 || !ResultController()->ResultData().Has()) return;
  if (auto resultKind = engine::ParseInt(code->Params[1]))
    engine::Start(*this, Start(code->Params[0] == "0", *resultKind));
}

engine::Routine ResultWindow::Start(bool isQuest, int resultKind) {
  co_await IsReadyAsObservable();
  engine::Ref<::ResultController> controller = ResultController();
  if (isQuest) {
    // Awaited before the states start, so none of them runs while the next stage is still being
    // fetched.
    co_await controller->GetNextStage();
    controller->QuestResultKind = static_cast<Define::Result::QuestResultKind>(resultKind);
  } else {
    controller->SabbathResultKind = static_cast<CorvaneServer::SabbathResultKind>(resultKind);
  }
  controller->ShowScreen();
  controller->StartState();
}

void ResultWindow::Return() {
  // During the tutorial the request is ignored, so the player cannot leave its course from here.
  if (Common::Tutorial().InProgress) return;
  auto leave = [] { Common::SceneTransition().Transit(TransitionCode("home")); };
  Common::PopUp().Select("ホームに戻ります。\nよろしいですか？", {*this, leave}).Show();
}
