/*
 * Moves a volume in a straight line to its target, a step each frame, and hands the values to the
 * setter. Start() and Update() lead through Run() to Step(), which calls Finish() at the target;
 * that ends the steps and calls back.
 */
#include "game/audio/SoundFader.h"

#include <algorithm>

#include "engine/app/Time.h"
#include "engine/stream/Sources.h"

namespace Corvane::Framework {

SoundFader::SoundFader(engine::Component& owner, std::function<void(float)> setVolume)
    : _owner(owner), _setVolume(std::move(setVolume)) {}

SoundFader& SoundFader::Start(float fadeTime, float sourceVolume, float targetVolume) {
  // Finish() resets the time, so it is saved across the call: a fade broken off after 0.5 s lets
  // the next one of 2 s begin a quarter of the way.
  float passed = _remainingTime;
  Finish();
  _remainingTime = passed;
  _volume = sourceVolume;
  _targetVolume = targetVolume;
  Run(fadeTime);
  return *this;
}

SoundFader& SoundFader::Update(float fadeTime) {
  _remainingTime = 0;
  Run(fadeTime);
  return *this;
}

void SoundFader::Run(float fadeTime) {
  _isFading = true;
  if (fadeTime <= 0) return Step(fadeTime, _volume);
  _setVolume(_volume);
  // The start volume is captured by value, since Step() overwrites _volume and would otherwise
  // measure from its own last result.
  _timer.Subscribe(engine::EveryFrame(), _owner,
                   [this, fadeTime, sourceVolume = _volume] { Step(fadeTime, sourceVolume); });
}

void SoundFader::Step(float fadeTime, float sourceVolume) {
  _remainingTime = std::min(_remainingTime + engine::Time::Delta(), fadeTime);
  float part = fadeTime > 0 ? _remainingTime / fadeTime : 1;
  _volume = part < 1 ? sourceVolume + (_targetVolume - sourceVolume) * part : _targetVolume;
  _setVolume(_volume);
  if (part >= 1) Finish();
}

SoundFader& SoundFader::SetCallback(engine::Callback callback) {
  _callback = std::move(callback);
  if (!_isFading) std::exchange(_callback, {})();
  return *this;
}

void SoundFader::Finish() {
  _remainingTime = 0;
  // The fade is over before the callback runs, so a new fade begun in there is not cancelled.
  Close();
  std::exchange(_callback, {})();
}

void SoundFader::Close() {
  _timer.Clear();
  _isFading = false;
}

}  // namespace Corvane::Framework
