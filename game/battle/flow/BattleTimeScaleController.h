#pragma once
#include "engine/math/Curve.h"
#include "game/battle/flow/session/BattleControllerBase.h"

// Drives the engine's time scale: stops the battle under popups and plays its slow motions. The game speed comes on
// top.
class BattleTimeScaleController : public BattleControllerBase {
public:
  struct Playback {
    std::optional<engine::Curve> Curve;  // time scale over 0…1; none: the one played last
    float Duration = 1;                  // real seconds
    bool Resume = true;                  // back to the scale before it, else the last one stays
    bool Reverse = false;
    bool IsGameSpeed = false;
    engine::Callback Completed;
  };
  static constexpr float LowerLimitOnTimeline = 0.1f, UpperLimitOnTimeline = 1;

  // A curve is under way, also while a pause holds it.
  engine::Rx<bool> IsPlaying;

  using BattleControllerBase::Close;
  void Initialization() override;
  void Close() override;

  float TimeScale() const;
  void SetTimeScale(float scale);
  float GameSpeed() const;

  // Ends all curves and pauses, at scale 1.
  BattleTimeScaleController& Reset();
  void ChangeTimeScale(float scale);
  // For the clips of timelines; without one it resets.
  void ChangeTimeScale(float scale, const engine::Ref<engine::ClipAsset>& clip);
  // Until Resume, or for that many real seconds. A running curve rests meanwhile.
  void Pause(float duration = 0);
  // After a pause all goes on as it was. Else it ends the curve, at the scale before it.
  void Resume();
  void Play(Playback playback);

private:
  engine::Routine Follow(Playback playback);
  // During a pause it waits for the end of that.
  void SetRunningScale(float scale);

  float _lowerLimit = 0;
  float _upperLimit = 3;
  engine::Curve _currentCurve;
  engine::Run _playback;
  engine::Subscriptions _delayedResumes;
  float _timeScale = 1;
  int64_t _setIn = -1;  // frame
  float _oldTimeScale = 1;
  std::optional<float> _scaleAfterPause;  // none while time runs
  FIELDS_ON(BattleControllerBase, _lowerLimit, _upperLimit)
};
