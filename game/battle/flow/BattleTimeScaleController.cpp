/*
 * Sets the engine's time scale for direct changes, for pauses and for curves that a routine
 * follows. A pause keeps the scale to return to in _scaleAfterPause; while that is set, Follow
 * lets its frames go by and timeline clips write there and not to the engine. _oldTimeScale is
 * what a curve gives back at its end.
 */
#include "game/battle/flow/BattleTimeScaleController.h"

#include "engine/app/Time.h"
#include "engine/math/Numbers.h"
#include "engine/timeline/Timeline.h"
#include "game/battle/flow/BattleUtility.h"

REGISTER(BattleTimeScaleController);

void BattleTimeScaleController::Initialization() {
  if (Initialized) return;
  Reset();
  BattleControllerBase::Initialization();
}

void BattleTimeScaleController::Close() {
  Reset();  // left at 0, the next scene would stand still
  BattleControllerBase::Close();
}

// The engine takes a new scale only with the next frame, and tells the old one until then.
float BattleTimeScaleController::TimeScale() const {
  return _setIn == engine::Time::FrameCount() ? _timeScale : engine::Time::Scale();
}

void BattleTimeScaleController::SetTimeScale(float scale) {
  _timeScale = engine::Clamp(scale, _lowerLimit, _upperLimit);
  _setIn = engine::Time::FrameCount();
  engine::Time::SetScale(_timeScale);
}

float BattleTimeScaleController::GameSpeed() const { return BattleUtility::GameSpeed(); }

BattleTimeScaleController& BattleTimeScaleController::Reset() {
  _playback.Stop();
  _delayedResumes.Clear();
  _scaleAfterPause.reset();
  _currentCurve = engine::Curve::EaseInOut(0, 1, 1, 0);
  _oldTimeScale = 1;
  SetTimeScale(1);
  IsPlaying.Set(false);
  return *this;
}

void BattleTimeScaleController::ChangeTimeScale(float scale) {
  // During a pause the scale kept for its end counts as the old one, not the 0 in force.
  _oldTimeScale = _scaleAfterPause.value_or(TimeScale());
  _scaleAfterPause.reset();
  SetTimeScale(scale);
}

void BattleTimeScaleController::ChangeTimeScale(float scale, const engine::Ref<engine::ClipAsset>& clip) {
  if (clip) {
    // A clip can neither stop time nor speed it up: 0 becomes 0.1, and 2 becomes 1.
    SetRunningScale(engine::Clamp(scale, LowerLimitOnTimeline, UpperLimitOnTimeline));
  } else {
    Reset();
  }
}

void BattleTimeScaleController::SetRunningScale(float scale) {
  if (_scaleAfterPause) {
    _scaleAfterPause = scale;
  } else {
    SetTimeScale(scale);
  }
}

void BattleTimeScaleController::Pause(float duration) {
  // A second pause keeps what the first one noted, as the scale is 0 by then. If time stood still
  // without a pause, the old scale is noted in place of 0.
  if (!_scaleAfterPause) _scaleAfterPause = TimeScale() > 0 ? TimeScale() : _oldTimeScale;
  SetTimeScale(0);
  if (duration <= 0) return;
  // Counted in unscaled time, since scaled time stands still at 0.
  _delayedResumes.Add(BattleUtility::UnscaledDelayAction(
      duration, [this] { Resume(); }, *this, /*isGameSpeed=*/false));
}

void BattleTimeScaleController::Resume() {
  // Otherwise a timer left from this pause could end a later one too early.
  _delayedResumes.Clear();
  if (_scaleAfterPause) return SetTimeScale(*std::exchange(_scaleAfterPause, {}));
  _playback.Stop();
  SetTimeScale(_oldTimeScale);
  IsPlaying.Set(false);
}

void BattleTimeScaleController::Play(Playback playback) {
  if (playback.Curve) _currentCurve = *playback.Curve;
  // One that takes over from another returns to where that one came from, not into its middle.
  if (!IsPlaying.Value()) _oldTimeScale = _scaleAfterPause.value_or(TimeScale());
  // Follow divides by the duration, so 0 or less becomes one second.
  if (playback.Duration <= 0) playback.Duration = 1;
  _playback.Stop();
  IsPlaying.Set(true);
  _playback = engine::Start(*this, Follow(std::move(playback)));
}

engine::Routine BattleTimeScaleController::Follow(Playback playback) {
  for (float left = playback.Duration;;) {
    co_await engine::NextFrame();
    if (_scaleAfterPause) continue;
    if (left <= 0) break;
    left -= engine::Time::UnscaledDelta() * (playback.IsGameSpeed ? GameSpeed() : 1);
    // With a duration of 2 and 0.5 seconds gone, rest is 0.75: the curve is read at 0.25, or at
    // 0.75 in reverse. The loop ends a frame after rest reaches 0, so the curve's last value holds
    // for one frame.
    float rest = engine::Clamp(left / playback.Duration, 0, 1);
    SetTimeScale(_currentCurve.At(playback.Reverse ? rest : 1 - rest));
  }
  _playback = {};  // who hears of the end may play the next one
  if (playback.Resume) SetTimeScale(_oldTimeScale);
  IsPlaying.Set(false);
  // Comes last, so a Play from here finds IsPlaying false and notes the scale just set as its old
  // one.
  playback.Completed();
}
