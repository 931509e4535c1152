#pragma once
#include "game/episode/fwd.h"
#include "game/script/Engine.h"
#include "game/script/tween/AbstractTween.h"

class EpisodeWindow;
class Hold;

namespace Corvane::EpisodeEngine {

// The script engine of the stories: their managers, the link to the window in which they play, skipping and auto mode.
class EpisodeEngine : public ScriptEngine::Engine {
public:
  void OnRemove() override;

  UiManager& Ui();
  ResourceManager& Resource();
  MessageManager& Message();
  LabelManager& Label();
  SelectionManager& Selection();
  ConditionManager& Condition();
  ImageManager& Image();
  EpisodeSoundManager& Sound();
  EpisodeEffectManager& Effect();
  ActorManager& Actor();
  CameraManager& Camera();
  PostProcessManager& PostProcess();
  SpineManager& Spine();

  ::EpisodeWindow& EpisodeWindow();
  void SetWindow(const engine::Ref<::EpisodeWindow>& window) { _episodeWindow = window; }

  // To the next skip point.
  void GoSkipIndex();
  // Runs the commands before that one behind a cover, each to its end state, and plays on.
  virtual engine::Run GotoAndPlayRuntime(int toIndex);
  // Over a section that this edition lacks.
  void GoREndIndex();
  // To the end; OnSkip also notes it in the play log.
  void ForceSkip();
  void OnSkip();

  void OnToggleAuto(bool isAuto);
  void OnToggleMute(bool isMute);
  void ShowUi() { FadeUi(0, 1); }
  void HideUi() { FadeUi(1, 0); }
  void OpenMenuPopup();
  void ShowButtonGroup();
  void HideButtonGroup();
  void SetSummary(const std::string& summary);

  // For the backlog.
  void AddMessageLog(const std::string& text, const std::string& speakerName, const std::vector<SoundFile>& voiceFiles);
  void AddDirectionLog(const std::string& text);
  void DirectionEnd();

  // Until the tween has ended or was stopped; without one it does not wait.
  engine::Routine WaitFor(ScriptEngine::TweenPtr tween);
  // A skip that begins meanwhile waits for it too, so that the commands behind find what they need.
  engine::Routine HoldUntil(std::function<bool()> isOver);
  // For a routine that a skip may stop at any wait: runs on every way out, unless the whole episode is being removed.
  Hold OnLeaving(engine::Action cleanUp);

protected:
  void OnLoad() override;
  void OnPlay() override;
  void OnClear() override;

private:
  engine::Routine GotoAndPlayAsyncRuntime(int toIndex);
  engine::Routine ForceSkipAsync();
  engine::Routine Cover();
  void RecordSkip();
  void FadeUi(float from, float to);
  void AllowMultiTouch();

  engine::Ref<::EpisodeWindow> _episodeWindow;
  ScriptEngine::TweenPtr _uiFade;
  engine::Run _fastForward;
  std::function<bool()> _isHoldOver;
  bool _hasTakenMultiTouch = false;
  FIELDS_ON(Engine)
};

}  // namespace Corvane::EpisodeEngine
