#pragma once
#include "engine/stream/Routine.h"
#include "game/core/define/Battle.h"
#include "game/framework/component/CorvaneSingletonBehaviour.h"
#include "game/framework/window/TransitionCode.h"
#include "game/net/records/Kinds.h"

// Moves the game from scene to scene. The latest change wins and ends a running one, of windows too. What the setters
// say counts for the next change only.
class SceneTransitionManager : public CorvaneSingletonBehaviour<SceneTransitionManager> {
public:
  static constexpr float DefaultTransitionTime = 0.5f;  // seconds

  // The root canvas of the scene that the last finished change reached, "" before the first.
  engine::Rx<std::string> CurrentCanvasName;

  void OnCreate() override;
  void OnClose() override;

  bool IsChanging() const { return _change.IsRunning(); }
  // Not while a change has yet to reach its new canvas.
  bool CanChangeWindow() const { return _hasCanvas || !IsChanging(); }
  const std::string& CurrentSceneName() const { return _currentSceneName; }
  SceneTransitionManager& SetTransition(const std::string& outTransitionName, const std::string& inTransitionName);
  // Shows the tips of another place than the target.
  SceneTransitionManager& SetTipsTransitionCode(const std::optional<TransitionCode>& transitionCode);
  // These two choose the tips before a battle.
  SceneTransitionManager& SetBattleKind(Define::Battle::BattleKind battleKind);
  SceneTransitionManager& SetQuestKind(CorvaneServer::QuestKind questKind);

  // To the scene that the code names; the tutorial's codes go to the tutorial. Codes of overlay windows are refused.
  void Transit(const TransitionCode& transitionCode);
  // Through the loading scene with its tips.
  void LoadScene(const std::string& sceneName, const std::optional<TransitionCode>& transitionCode = {});
  // Straight; the cover comes when the new scene is ready.
  void LoadSceneDirect(const std::string& sceneName, const std::optional<TransitionCode>& transitionCode = {});

  // Activates the scene. None when no root object carries a canvas.
  engine::Ref<CanvasBase> GetCanvasBySceneName(const std::string& sceneName);
  template <class T>
  engine::Ref<T> GetCanvasBySceneName(const std::string& sceneName) {
    return engine::As<T>(GetCanvasBySceneName(sceneName));
  }
  // Resets what must not outlive a scene.
  void ClearManager();
  // Whether the change plays the first-visit guide of the code; event windows do it themselves.
  static bool IsManagedGuide(const std::optional<TransitionCode>& transitionCode);

private:
  struct Settings {
    std::string OutTransition;
    std::string InTransition;
    std::optional<TransitionCode> TipsCode;
  };

  Settings TakeSettings();
  void Begin(engine::Routine change);
  engine::Routine ChangeThroughLoading(std::string sceneName, std::optional<TransitionCode> transitionCode);
  engine::Routine ChangeDirectly(std::string sceneName, std::optional<TransitionCode> transitionCode);
  void UnloadSounds();
  // None, with an error line, when the scene has no canvas.
  engine::Ref<CanvasBase> Enter(const std::string& sceneName, const std::optional<TransitionCode>& transitionCode);
  void Complete(const std::string& sceneName, const engine::Ref<CanvasBase>& canvas, const Settings& settings,
                const std::optional<TransitionCode>& transitionCode);

  engine::Run _change;
  bool _hasCanvas = false;  // the change has reached the new canvas
  std::string _currentSceneName;
  std::string _outTransitionName = "VerticalOut";
  std::string _inTransitionName = "VerticalIn";
  std::optional<TransitionCode> _tipsTransitionCode;
  FIELDS_ON(SingletonBehaviour)
};
