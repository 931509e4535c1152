/*
 * Drives the tutorial as a chain of transition codes, whose first parameter is the number of a
 * step. Execute reads the step and starts its episode or battle through the tutorial API. When the
 * player is done, Next finds the following code, and Advance stores and executes it. The methods
 * share the stored code as their state. A code without a parameter ends the chain and loads the
 * boot scene.
 */
#include "game/boot/TutorialManager.h"

#include "engine/math/Numbers.h"
#include "game/boot/TutorialAssetResources.h"
#include "game/boot/tutorial/TutorialApi.h"
#include "game/boot/tutorial/TutorialBattle.h"
#include "game/core/LogUtility.h"
#include "game/core/define/Name.h"
#include "game/core/define/Path.h"
#include "game/core/define/Transition.h"
#include "game/core/define/Window.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/framework/loading/TransitionLoadingWindow.h"
#include "game/framework/tooltip/TipsManager.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "game/framework/window/UiManager.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/records/Episodes.h"
#include "game/net/records/Response.h"
#include "game/net/records/Tutorial.h"
#include "game/stage/CameraManager.h"

REGISTER(TutorialManager);

namespace {

constexpr const char* BattleCanvas = "battle_canvas";
// Steps 4 and 6 are battles; 1, 2, 3, 5 and 7 are episodes. Step 8 has no scene and goes straight
// to Next.
constexpr int FirstBattleStep = 4, SecondBattleStep = 6, LastEpisodeStep = 7, EndStep = 8;

std::string CodeOfStep(const std::string& step) { return Define::TransitionCode::Root::Tutorial + ("/" + step); }

}  // namespace

void TutorialManager::OnCreate() {
  CorvaneSingletonBehaviour::OnCreate();
  ShowOnStart = false;
}

void TutorialManager::OnInitialization() {
  // The start code has to be in place before this runs, for it is not read again later.
  _transitionCode = TransitionCode(Common::Data().StartTransitionCode);
  InProgress = _transitionCode->HasTutorial;
  SetIsReady(true);
}

// No code, no parameter and a parameter that is not a number all give 0, which is no step of the
// tutorial.
int TutorialManager::CurrentProgress() const {
  if (!_transitionCode || _transitionCode->Params.empty()) return 0;
  return engine::ParseInt(_transitionCode->Params.front()).value_or(0);
}

void TutorialManager::Execute() {
  if (_transitionCode) Execute(*_transitionCode);
}

void TutorialManager::Execute(const TransitionCode& transitionCode) {
  if (transitionCode.Params.empty()) {
    // Cleared before the scene changes, so that the boot finds the tutorial over.
    InProgress = false;
    return Common::SceneTransition().LoadSceneDirect(Define::Scene::Boot);
  }
  const std::string& parameter = transitionCode.Params.front();
  // Built from the first parameter alone, so further ones do not reach the window manager.
  Common::Window().SetTransitionCode(CodeOfStep(parameter));
  std::optional<int> step = engine::ParseInt(parameter);
  if (!step) return LogUtility::LogError("undefined transition code '" + parameter + "'", "tutorial");
  switch (*step) {
    case 1:
    case 2:
    case 3:
    case 5:
    case LastEpisodeStep:
      return StepEpisode(*step);
    case FirstBattleStep:
      return StepBattle(*step, Define::GuidePass::Tutorial4_1, Define::GuidePass::Tutorial4_2);
    case SecondBattleStep:
      return StepBattle(*step, Define::GuidePass::Tutorial6_1, Define::GuidePass::Tutorial6_2);
    case EndStep:
      // The server is asked what follows; a code without a parameter from it ends the tutorial.
      return Next();
    default:
      // A number outside 1 to 8, such as 9, gives up the tutorial and sends the player home.
      InProgress = false;
      LogUtility::LogError("undefined tutorial progress : " + std::to_string(*step), "undefined");
      Common::SceneTransition().Transit(TransitionCode(Define::TransitionCode::Root::Home));
  }
}

// Step 7 passes once through PlayOpeningMovie, which returns here with its flag set. After a
// battle the next code is counted up without a call: 4 gives step 5, 6 gives step 7. In the other
// cases the server names the code.
void TutorialManager::Next(engine::Callback callback) {
  int step = CurrentProgress();
  if (step == LastEpisodeStep && !_finishedOpening) return PlayOpeningMovie();
  // The server has moved on with the victory.
  if (step == FirstBattleStep || step == SecondBattleStep)
    return Advance(CodeOfStep(std::to_string(step + 1)), callback);
  TutorialApi().Next().Subscribe(*this, [=, this](const auto& next) {
    const std::string& code = next->Result->NextTransitionCode;
    // Without a code there is nowhere to go: the player sees the server error, and the callback
    // does not come.
    code.empty() ? Server::Instance().ShowServerError() : Advance(code, callback);
  });
}

void TutorialManager::PlayOpeningMovie() {
  // Set before Next, which would otherwise come back here at step 7 without end.
  _finishedOpening = true;
  Next();
}

void TutorialManager::Advance(const std::string& code, const engine::Callback& callback) {
  // Stored before Execute, which takes the step from it, as do the later calls of Next and
  // LoadScene.
  _transitionCode = TransitionCode(code);
  Common::Window().SetTransitionCode(code);
  Execute();
  // Comes as soon as Execute returns; the step's answer from the server may still be on its way,
  // and its scene not yet loaded.
  callback();
}

void TutorialManager::StepEpisode(int step) {
  TutorialApi().Step(step).Subscribe(*this, [this](const auto& answer) {
    const std::string& script = answer->TutorialEpisodeResponse->Episode->EpisodeAssetName;
    if (script.empty()) return Server::Instance().ShowServerError();
    // The script's name reaches the episode scene through the shared data, so it is set before the
    // scene loads.
    Common::Data().EpisodeName = script;
    LoadScene(Define::Scene::Episode);
  });
}

void TutorialManager::StepBattle(int step, const char* firstGuide, const char* secondGuide) {
  TutorialApi().Step(step).Subscribe(*this, [=, this] {
    auto isBattle = [](const std::string& canvasName) { return canvasName == BattleCanvas; };
    // The wait begins before the scene is loaded, so that the arrival of the battle canvas cannot
    // be missed. First() lets the guide start once for each battle.
    _battleArrival.Subscribe(Common::SceneTransition().CurrentCanvasName.Changes().Where(isBattle).First(), *this,
                             [=] { TutorialBattle::Guide(firstGuide, secondGuide); });
    Common::Data().BattleKind = Define::Battle::BattleKind::Quest;
    LoadScene(Define::Scene::Battle);
  });
}

void TutorialManager::LoadScene(const std::string& sceneName) {
  Common::Camera().DeleteCamera(Define::Name::Camera::Main);
  SceneTransitionManager& scenes =
      Common::SceneTransition().SetTransition(Define::Transition::CenterOut, Define::Transition::CenterIn);
  // From a scene other than the boot, the tips travel with the transition, which picks them by the
  // stored code.
  if (scenes.CurrentSceneName() != Define::Scene::Boot) {
    return scenes.SetTipsTransitionCode(_transitionCode).LoadScene(sceneName);
  }
  // The boot's loading window stands in for the loading scene.
  if (TipsManager::Tips tips = Common::Tips().GetTips(_transitionCode, ""); !tips.empty()) {
    // The window is hidden first and shown again in the callback, so the tips change while it is
    // out of sight.
    Common::Ui().Loading().Hide({*this, [tips] { Common::Ui().Loading().SetTips(tips).Show(); }});
  }
  scenes.LoadSceneDirect(sceneName);
}
