/*
 * Changes scenes in one of two ways, each a routine that runs over many frames. Through loading,
 * the old scene goes before the new one is loaded, with a loading scene in between; directly, the
 * old one stays on the screen until the new one is ready and the cover has closed. Both take their
 * settings once, enter the new canvas, wait until it is ready and end in Complete. A new change
 * stops the running one, and the scenes it had added but not kept are unloaded by their owners.
 */
#include "game/framework/window/SceneTransitionManager.h"

#include "engine/app/App.h"
#include "engine/object/Scene.h"
#include "game/audio/EffectManager.h"
#include "game/audio/SoundManager.h"
#include "game/boot/TutorialManager.h"
#include "game/core/LogUtility.h"
#include "game/core/define/Transition.h"
#include "game/framework/Common.h"
#include "game/framework/component/CanvasBase.h"
#include "game/framework/guide/GuideManager.h"
#include "game/framework/loading/LoadCanvas.h"
#include "game/framework/loading/TransitionLoadingWindow.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/tooltip/TipsManager.h"
#include "game/framework/transition/TransitionManager.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/UiManager.h"
#include "game/framework/window/WindowManager.h"

REGISTER(SceneTransitionManager);

namespace {

// A scene that a change loads. It goes when the change ends in whatever way, unless it is kept.
class TemporaryScene {
public:
  // Starts loading at once; the routine waits for it later.
  explicit TemporaryScene(const std::string& name) : Loading(engine::AddScene(name)) {}
  // A copy would unload the same scene a second time.
  TemporaryScene(const TemporaryScene&) = delete;
  TemporaryScene& operator=(const TemporaryScene&) = delete;
  ~TemporaryScene() {
    if (_isKept || engine::App::IsQuitting()) return;
    // Captures the handle and not this, as the object is gone by the time the check runs again.
    auto isLoaded = [loading = Loading] { return loading.IsDone(); };
    if (isLoaded()) {
      engine::UnloadScene(Loading.Result());
    } else {
      // A scene that is still loading is let finish first and then unloaded. The app owns the
      // subscription, because the change that started the load has ended.
      engine::EveryFrame().Where(isLoaded).First().Subscribe(
          engine::App::Owner(), [loading = Loading] { engine::UnloadScene(loading.Result()); });
    }
  }
  void Keep() { _isKept = true; }

  const engine::Load<engine::Scene> Loading;

private:
  bool _isKept = false;
};

}  // namespace

void SceneTransitionManager::OnCreate() {
  CorvaneSingletonBehaviour::OnCreate();
  _currentSceneName = engine::ActiveSceneName();
  Initialization();
}

// Ends a running change, which also releases its temporary scenes.
void SceneTransitionManager::OnClose() { _change.Stop(); }

// Holds for the next change only; TakeSettings puts the defaults back.
SceneTransitionManager& SceneTransitionManager::SetTransition(const std::string& outTransitionName,
                                                              const std::string& inTransitionName) {
  _outTransitionName = outTransitionName;
  _inTransitionName = inTransitionName;
  return *this;
}

SceneTransitionManager& SceneTransitionManager::SetTipsTransitionCode(
    const std::optional<TransitionCode>& transitionCode) {
  _tipsTransitionCode = transitionCode;
  return *this;
}

SceneTransitionManager& SceneTransitionManager::SetBattleKind(Define::Battle::BattleKind battleKind) {
  // Goes to the tips at once and is not part of the settings that a change takes.
  Common::Tips().SetBattleKind(battleKind);
  return *this;
}

SceneTransitionManager& SceneTransitionManager::SetQuestKind(CorvaneServer::QuestKind questKind) {
  Common::Tips().SetQuestKind(questKind);
  return *this;
}

void SceneTransitionManager::Transit(const TransitionCode& transitionCode) {
  // A tutorial comes before all else and decides itself where to go.
  if (transitionCode.HasTutorial) return Common::Tutorial().Execute(transitionCode);
  // A window that lies over others has no scene of its own to load.
  if (transitionCode.AddingWindow) {
    LogUtility::LogError("can't transit to additive window.", engine::NameOf(transitionCode.WindowKind()));
  } else {
    LoadScene(transitionCode.SceneName, transitionCode);
  }
}

void SceneTransitionManager::LoadScene(const std::string& sceneName,
                                       const std::optional<TransitionCode>& transitionCode) {
  Begin(ChangeThroughLoading(sceneName, transitionCode));
}

void SceneTransitionManager::LoadSceneDirect(const std::string& sceneName,
                                             const std::optional<TransitionCode>& transitionCode) {
  Begin(ChangeDirectly(sceneName, transitionCode));
}

// Stops what is running, windows included, and starts the new change in its place.
void SceneTransitionManager::Begin(engine::Routine change) {
  Common::Window().Cancel();
  // Asked before the stop. During a change the loading scene may be the active one, so the name
  // that the running change has kept is used instead; otherwise the wrong scene would be unloaded.
  if (!IsChanging()) _currentSceneName = engine::ActiveSceneName();  // the debug title goes on by itself
  _change.Stop();
  _hasCanvas = false;
  _change = engine::Start(*this, std::move(change));
}

SceneTransitionManager::Settings SceneTransitionManager::TakeSettings() {
  // Copied before the two calls below reset the fields, so that the next change starts from the
  // defaults.
  Settings settings{_outTransitionName, _inTransitionName, _tipsTransitionCode};
  SetTransition(Define::Transition::VerticalOut, Define::Transition::VerticalIn);
  SetTipsTransitionCode({});
  return settings;
}

// Takes its arguments by value, because the caller's references are gone when the routine goes on
// in later frames.
engine::Routine SceneTransitionManager::ChangeThroughLoading(std::string sceneName,
                                                             std::optional<TransitionCode> transitionCode) {
  Settings settings = TakeSettings();
  // By a change of windows, screens or scenes that this one has ended, or that has just begun to uncover it.
  bool hasTip = Common::Ui().Loading().SceneObject()->IsActive();
  bool isCovered = hasTip || Common::Transition().HidesScreen();
  // A cover that is already there is held until the loading scene can take over; if there is none,
  // a new one closes.
  Common::Transition().SetKeep(isCovered);
  if (!isCovered) Common::Transition().Out(settings.OutTransition, DefaultTransitionTime);
  // Loads while the cover closes. If the cover takes 0.5 s and the load 2 s, the wait is about 2 s
  // and not 2.5.
  TemporaryScene loadingScene(Define::Scene::Load);
  if (!isCovered) co_await engine::Seconds(DefaultTransitionTime);
  co_await loadingScene.Loading;
  // Only now is there a loading scene to take the old cover's place.
  if (isCovered) Common::Transition().Clear();
  Common::Window().Uncover();
  auto loadCanvas = GetCanvasBySceneName<LoadCanvas>(Define::Scene::Load);
  loadCanvas->Initialization();
  // A code set for the tips goes before that of the change itself.
  TipsManager::Tips tips = Common::Tips().GetTips(settings.TipsCode ? settings.TipsCode : transitionCode, sceneName);
  // A tip that is already on display isn't exchanged for another.
  if (!hasTip) loadCanvas->SetTips(tips);
  loadCanvas->Show();
  co_await engine::Seconds(Define::Transition::TipsAnimationTime);

  // The canvas closes while its scene still exists.
  if (Common::HasMainCanvas()) Common::MainCanvas().Close();
  engine::Load<engine::Scene> unloading = engine::UnloadScene(engine::FindScene(_currentSceneName));
  co_await unloading;
  ClearManager();
  // After the unload, since the old scene would still hold on to its assets before.
  engine::Load<engine::Object> release = engine::ReleaseUnreferenced();
  co_await release;
  UnloadSounds();
  // Begins only when the old scene is gone, so the two are not in memory together.
  TemporaryScene scene(sceneName);
  co_await scene.Loading;

  scene.Keep();
  // Set here and not only in Complete: a change that replaces this one while the canvas gets ready
  // has to unload this scene.
  _currentSceneName = sceneName;
  engine::Ref<CanvasBase> canvas = Enter(sceneName, transitionCode);
  if (!canvas) {
    // Without a canvas there is nothing to show, so the loading scene stays as well.
    loadingScene.Keep();
    co_return;
  }
  engine::Stream<bool> ready = canvas->IsReadyAsObservable();
  co_await ready;
  // The loading scene is unloaded when the routine ends, right after this call.
  Complete(sceneName, canvas, settings, transitionCode);
}

// The new scene is entered while the old one is still shown. It is kept only once the screen is
// covered, so a change stopped before that leaves the old scene in place.
engine::Routine SceneTransitionManager::ChangeDirectly(std::string sceneName,
                                                       std::optional<TransitionCode> transitionCode) {
  Settings settings = TakeSettings();
  Common::Window().Uncover();
  // Looked up before the load, as the new scene may have the same name.
  engine::Ref<engine::Scene> oldScene = engine::FindScene(_currentSceneName);
  if (sceneName != Define::Scene::Boot) ClearManager();
  engine::Load<engine::Object> release = engine::ReleaseUnreferenced();
  co_await release;
  UnloadSounds();
  TemporaryScene scene(sceneName);
  co_await scene.Loading;

  engine::Ref<CanvasBase> canvas = Enter(sceneName, transitionCode);
  if (!canvas) {
    scene.Keep();
    co_return;
  }
  engine::Stream<bool> ready = canvas->IsReadyAsObservable();
  co_await ready;
  Common::Transition().Out(settings.OutTransition, DefaultTransitionTime);
  engine::Stream<> covered = Common::Transition().FinishTransitionAsObservable();
  // The old scene goes behind the closed cover, so the exchange isn't seen.
  co_await covered;
  scene.Keep();
  engine::UnloadScene(oldScene);
  Complete(sceneName, canvas, settings, transitionCode);
}

void SceneTransitionManager::UnloadSounds() {
  // The music stops before the sheets that it plays from are unloaded.
  Common::Sound().Bgm().ForceStopAll();
  Common::Sound().UnloadAllCueSheetSafe();
}

engine::Ref<CanvasBase> SceneTransitionManager::Enter(const std::string& sceneName,
                                                      const std::optional<TransitionCode>& transitionCode) {
  engine::Ref<CanvasBase> canvas = GetCanvasBySceneName(sceneName);
  if (canvas) {
    // Has to come before the code: a main canvas fills its table of windows here and needs it to
    // find the first one.
    canvas->Initialization();
    _hasCanvas = true;
    canvas->SetTransitionCode(transitionCode);
  } else {
    LogUtility::LogError("CanvasBase is not found", "NotFoud");
  }
  return canvas;
}

void SceneTransitionManager::Complete(const std::string& sceneName, const engine::Ref<CanvasBase>& canvas,
                                      const Settings& settings, const std::optional<TransitionCode>& transitionCode) {
  // Before the check of the canvas, so the cover opens even when the canvas has been closed.
  Common::Transition().In(settings.InTransition, DefaultTransitionTime);
  _currentSceneName = sceneName;
  if (!canvas) return;  // an error has closed it meanwhile
  canvas->Show();
  if (IsManagedGuide(transitionCode)) {
    Common::Ui().Guide().PlayFirstGuide(transitionCode ? transitionCode->Raw() : "");
  }
  // Last, so that subscribers find the canvas already shown.
  CurrentCanvasName.Set(canvas->SceneObject()->Name());
}

engine::Ref<CanvasBase> SceneTransitionManager::GetCanvasBySceneName(const std::string& sceneName) {
  engine::Ref<engine::Scene> scene = engine::FindScene(sceneName);
  // Also makes the scene the active one, whose name Begin reads for the next change.
  engine::ActivateScene(scene);
  for (auto& root : engine::Roots(scene)) {
    // The first root object with a canvas wins; without one the result is empty and Enter logs an
    // error.
    if (auto canvas = root->Get<CanvasBase>()) return canvas;
  }
  return {};
}

// Resets what the managers shared by all scenes still hold from the old one.
void SceneTransitionManager::ClearManager() {
  EffectManager::Clean();
  Common::Sound().ResetVolume();
  Common::PopUp().Clear();
  UiManager::LightClean();
}

bool SceneTransitionManager::IsManagedGuide(const std::optional<TransitionCode>& transitionCode) {
  using enum Define::Window::WindowKind;
  // No code counts as Home, so the first guide is played then; for the event windows listed here
  // Complete leaves it out.
  switch (transitionCode ? transitionCode->WindowKind() : Home) {
    case NymphEvent:
    case RuneEvent:
    case TowerEvent:
    case TeamRaid:
    case BoxGachaEvent:
      return false;
    default:
      return true;
  }
}
