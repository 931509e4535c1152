#pragma once
#include "game/core/EasingUtility.h"
#include "game/core/define/Timeline.h"
#include "game/framework/component/ControllerBase.h"

class BattleStartTimelineAssets;
class BattleWaveDirectionController;

// Opens a wave: the sweep over the rivals, the warning of a boss, the caption, and the fades between waves. Without a
// sweep the caption follows when the warning's timeline has ended.
class BattleStartTimelineController : public ControllerBase {
public:
  using CameraKind = Define::Timeline::BattleStartCameraKind;

  struct WarningDirection {
    CameraKind StartCameraKind{};
    engine::Ref<engine::Timeline> Asset;
    FIELDS(StartCameraKind, Asset)
  };

  void OnInitialization() override;
  void OnShow() override;

  // Once for a battle.
  BattleStartTimelineController& SetInitializeWave(const std::string& title, int currentWave, int totalWave);
  BattleStartTimelineController& SetIsPvP(bool isPvP);
  // For each wave.
  BattleStartTimelineController& SetTimeline(CameraKind kind);
  BattleStartTimelineController& SetNextWave(int nextWave);
  BattleStartTimelineController& SetStartEffect(bool isAvailable);
  void Play();
  // All of it, the caption and the fade too. Nothing tells of an end.
  void Stop();
  // After each play, when the caption has gone.
  engine::Stream<> OnFinishAsObservable() const;

  // One value when the screen is black; the connecting indicator shows until the next Fadein.
  engine::Stream<> Fadeout();
  void Fadein(engine::Callback callback = {});

private:
  engine::Routine PlaySequence();
  void PutAway();
  void Fade(float from, float to, EasingUtility::EasingKind easing, engine::Callback completed);

  engine::Ref<engine::Director> _startDirector;
  engine::Ref<BattleStartTimelineAssets> _startTimelineAssets;
  engine::Ref<BattleWaveDirectionController> _waveDirection;
  engine::Ref<engine::SceneObject> _startUiDirection;
  engine::Ref<engine::SceneObject> _startTitle;      // in it; a boss has the warning instead
  engine::Ref<engine::SceneObject> _startDirection;  // holds all of it, the fade too
  engine::Ref<engine::CanvasGroup> _frame;           // what lies around the picture; it leaves with the caption
  engine::Ref<engine::Graphic> _fadeRenderer;
  float _fadeTime = 0.3f;
  engine::Ref<engine::SceneObject> _warningArea;
  EasingUtility::EasingKind _easeInKind = EasingUtility::EasingKind::EaseInCubic;
  EasingUtility::EasingKind _easeOutKind = EasingUtility::EasingKind::EaseOutCubic;
  engine::Ref<engine::Director> _warningDirector;  // plays when the area appears
  std::vector<WarningDirection> _warningDirections;
  bool _isStartEffect = false, _isPvP = false, _isStartCamera = false;
  engine::Run _sequence;
  engine::Subscription _fade;
  FIELDS_ON(ControllerBase, _startDirector, _startTimelineAssets, _waveDirection, _startUiDirection, _startTitle,
            _startDirection, _frame, _fadeRenderer, _fadeTime, _warningArea, _easeInKind, _easeOutKind,
            _warningDirector, _warningDirections)
};
