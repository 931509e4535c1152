/*
 * Plays the opening of a wave as one coroutine: a fade in, then the shots or the warning's
 * timeline, and last the caption, which _waveDirection runs. The setters prepare this, so they
 * come before Play; PlaySequence reads their flags to choose its branch. The caption's finish is
 * the end signal: it puts the parts away here and reaches callers through OnFinishAsObservable.
 * All fades share _fade, so a new one replaces the one still running.
 */
#include "game/battle/direction/start/BattleStartTimelineController.h"

#include "engine/camera/VirtualCamera.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"
#include "game/battle/direction/DirectionUtility.h"
#include "game/battle/direction/start/BattleStartTimelineAssets.h"
#include "game/battle/direction/start/BattleWaveDirectionController.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/framework/Common.h"
#include "game/framework/loading/ConnectingUi.h"
#include "game/framework/window/UiManager.h"
#include "game/widgets/fit/FollowScreen.h"

REGISTER(BattleStartTimelineController);

namespace {

// Takes the latest end, not that of the last clip visited: shots ending at 3.5 and 2 give 3.5.
// Without shots it is 0.
float EndOfShots(const engine::Director& director) {
  double end = 0;
  DirectionUtility::ForEachClip<engine::ClipAsset>(
      DirectionUtility::FindTrack(director, Define::Timeline::BindName::VirtualCameraTrack),
      [&](const auto&, const engine::TimelineClip& shot) { end = std::max(end, shot.End()); });
  return static_cast<float>(end);
}

}  // namespace

void BattleStartTimelineController::OnInitialization() {
  KeepWidthsInView(*this, SceneObject());
  for (const auto& canvas : _startDirection->GetBelow<engine::Canvas>(true))
    DirectionUtility::UseBattleUiCamera(*canvas);
  BattleUtility::RegistGameSpeedNotify(_waveDirection);
  _waveDirection->Initialization();
  // Covers the natural end only. A stopped caption emits nothing, which is why Stop calls PutAway
  // itself.
  _waveDirection->OnFinishSubject().Subscribe(*this, [this] { PutAway(); });
}

void BattleStartTimelineController::OnShow() { _waveDirection->Show(); }

engine::Stream<> BattleStartTimelineController::OnFinishAsObservable() const {
  return _waveDirection->OnFinishSubject();
}

BattleStartTimelineController& BattleStartTimelineController::SetInitializeWave(const std::string& title,
                                                                                int currentWave, int totalWave) {
  _waveDirection->SetInitializeWave(title, currentWave, totalWave);
  return *this;
}

// Kept in two places: here it selects the branch with the shots, in the caption it hides the wave
// text.
BattleStartTimelineController& BattleStartTimelineController::SetIsPvP(bool isPvP) {
  _isPvP = isPvP;
  _waveDirection->SetIsPvP(isPvP);
  return *this;
}

BattleStartTimelineController& BattleStartTimelineController::SetNextWave(int nextWave) {
  _waveDirection->SetNextWave(nextWave);
  return *this;
}

BattleStartTimelineController& BattleStartTimelineController::SetStartEffect(bool isAvailable) {
  _isStartEffect = isAvailable;
  return *this;
}

// None only clears the flag; both directors keep the timelines they had. BindShots works on the
// director's timeline, so it must follow SetTimeline. A kind without a warning row leaves the
// warning director as it was.
BattleStartTimelineController& BattleStartTimelineController::SetTimeline(CameraKind kind) {
  _isStartCamera = kind != CameraKind::None;
  if (!_isStartCamera) return *this;
  _startDirector->SetTimeline(_startTimelineAssets->GetTimelineAsset(kind));
  DirectionUtility::BindShots(*_startDirector);
  const auto* warning = DirectionUtility::FirstRow(_warningDirections, &WarningDirection::StartCameraKind, kind);
  if (warning) _warningDirector->SetTimeline(warning->Asset);
  return *this;
}

void BattleStartTimelineController::Play() {
  // Without this a second Play would run two sequences over the same objects.
  _sequence.Stop();
  _sequence = engine::Start(*this, PlaySequence());
}

engine::Routine BattleStartTimelineController::PlaySequence() {
  _startUiDirection->SetActive(true);
  _startTitle->SetActive(!_isStartEffect);
  _warningArea->SetActive(_isStartEffect);
  _frame->SetAlpha(1);
  Fadein();
  if (_isStartCamera || _isPvP) {
    _startDirector->Play();
    // Wakes one fade before the last shot ends, so that black and the end of the shots meet: shots
    // of 4 s with a fade of 0.3 s wait 3.7 s.
    co_await engine::Seconds(EndOfShots(*_startDirector) - _fadeTime);
    co_await Fadeout();
    // Fadein sets the cover opaque at once, so the director stops and the shots' interface goes
    // while the screen is still black.
    Fadein();
    _startDirector->Stop();
    _startUiDirection->SetActive(false);
  } else if (_isStartEffect) {
    co_await _warningDirector->Stopped();
  }
  _warningArea->SetActive(false);
  _waveDirection->Play();
}

void BattleStartTimelineController::Stop() {
  _sequence.Stop();
  _fade.Dispose();
  _startDirector->Stop();
  _waveDirection->Stop();
  PutAway();
}

// Each for itself: the next fade shows the whole again.
void BattleStartTimelineController::PutAway() {
  _frame->SetAlpha(0);
  for (const auto& part : {_startUiDirection, _warningArea, _startDirection}) part->SetActive(false);
}

engine::Stream<> BattleStartTimelineController::Fadeout() {
  engine::Subject<> black;
  // Holds its own copy of the subject, as it runs after this call has returned. The indicator is
  // shown before the value is sent, so whoever waits for black finds it there.
  auto finish = [black]() mutable {
    Common::Ui().Connecting().SetForceInteraction(true).SetVisible(true);
    black.Next();
  };
  Fade(0, 1, _easeOutKind, {*this, finish});
  return black.First();
}

void BattleStartTimelineController::Fadein(engine::Callback callback) {
  Common::Ui().Connecting().SetVisible(false);
  Fade(1, 0, _easeInKind, std::move(callback));
}

void BattleStartTimelineController::Fade(float from, float to, EasingUtility::EasingKind easing,
                                         engine::Callback completed) {
  // PutAway may have switched off the object that holds the fade. The start value is set here as
  // well, so the cover does not keep its old alpha until the first step.
  _startDirection->SetActive(true);
  _fadeRenderer->SetAlpha(from);
  auto step = [=, this](float left) {
    _fadeRenderer->SetAlpha(BattleUtility::GetEasingValue(easing, _fadeTime, left, from, to));
  };
  auto finish = [=, this] {
    _fadeRenderer->SetAlpha(to);
    completed();
  };
  _fade.Dispose();
  _fade = BattleUtility::EveryAction(_fadeTime, step, finish, *this, /*isGameSpeed=*/false);
}
