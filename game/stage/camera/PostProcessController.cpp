/*
 * Drives a post volume through a private copy of its profile, so that changes don't reach the
 * shared one. SetProfile swaps the copy, and PlayBrightnessAnimation makes one if needed and
 * starts Flicker, whose steps each start the next. DestroyProfile ends both the flicker and the
 * copy.
 */
#include "game/stage/camera/PostProcessController.h"

#include "engine/math/Random.h"
#include "engine/object/SceneObject.h"
#include "engine/render/PostVolume.h"
#include "game/core/EasingUtility.h"
#include "game/core/ObservableUtility.h"

REGISTER(PostProcessController);

void PostProcessController::OnCreate() {
  if (!_targetVolume) _targetVolume = SceneObject()->Get<engine::PostVolume>();
  if (_targetVolume && _targetCamera) _targetVolume->SetCamera(_targetCamera);
  SetActive(false);
}

engine::Ref<engine::PostProfile> PostProcessController::Profile() const {
  return _targetVolume ? _targetVolume->Profile() : engine::Ref<engine::PostProfile>();
}

void PostProcessController::SetWeight(float weight) {
  if (_targetVolume) _targetVolume->SetWeight(weight);
}

void PostProcessController::SetActive(bool isActive) {
  if (_targetVolume) _targetVolume->SetEnabled(isActive);
  if (!isActive) DestroyProfile();
}

void PostProcessController::SetProfile(const engine::Ref<engine::PostProfile>& profile) {
  // It may be the very copy that is about to go.
  engine::Ref<engine::PostProfile> copy = profile ? engine::PostProfile::Copy(profile) : profile;
  DestroyProfile();
  _copy = copy;
  if (_targetVolume) _targetVolume->SetProfile(copy);
}

void PostProcessController::DestroyProfile() {
  // The flicker goes first, since its steps write into the profile destroyed next.
  _brightnessDisposable.Clear();
  engine::Destroy(std::exchange(_copy, {}));
}

void PostProcessController::PlayBrightnessAnimation(float min, float max, float time, bool everyMin) {
  if (!ColorGrading()) return;
  // The volume may still show a shared profile; brightness must be written to a copy.
  if (Profile() != _copy) SetProfile(Profile());
  SetWeight(1);
  SetActive(true);
  _min = min;
  _max = max;
  _time = time;
  _everyMin = everyMin;
  Flicker(0, true);
}

// With a range of -10 to 20, a first step from 0 may rise to 12; the next falls to somewhere
// between -10 and 12, or right to -10 with _everyMin.
void PostProcessController::Flicker(float from, bool isUpward) {
  float to = isUpward ? engine::Random::Float(from, _max) : _everyMin ? _min : engine::Random::Float(_min, from);
  auto move = [=, this](float elapsed) {
    // A time of zero counts as a finished step, which avoids dividing by it.
    ColorGrading()->SetBrightness(EasingUtility::EaseInOutQuad(from, to, _time > 0 ? elapsed / _time : 1));
  };
  _brightnessDisposable.Subscribe(ObservableUtility::StopWatch(_time), *this, move, {}, [=, this] {
    ColorGrading()->SetBrightness(to);
    Flicker(to, !isUpward);
  });
}
