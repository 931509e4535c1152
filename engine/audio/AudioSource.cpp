/*
 * Plays a wave through a voice that is made anew for each start. Without a voice, _startTime holds
 * where to begin; once there is one, the voice tells the time.
 */
#include "engine/audio/AudioSource.h"

#include "engine/audio/Voice.h"

namespace engine {

REGISTER(AudioSource);

void AudioSource::SetWave(const Ref<engine::Wave>& wave) {
  // Setting the same wave again lets it play on.
  if (wave != _wave) Stop();
  _wave = wave;
}

float AudioSource::Time() const {
  if (!_voice) return _startTime;
  return _voice->HasEnded() ? 0 : static_cast<float>(_voice->Time());
}

void AudioSource::SetTime(float seconds) {
  if (_voice && !_voice->HasEnded()) return _voice->SetTime(seconds);
  // An ended voice is dropped, as Time and PlayDelayed look at _startTime only when there is none.
  _voice.reset();
  _startTime = seconds;
}

bool AudioSource::IsPlaying() const { return _voice && !IsPaused() && !_voice->HasEnded(); }

void AudioSource::Play() {
  if (IsPaused()) return UnPause();
  PlayDelayed(0);
}

void AudioSource::PlayDelayed(float seconds) {
  // Read before Stop, which sets _startTime to 0. After SetTime(5) the first Play begins at 5
  // seconds, and a second one at 0.
  float from = _voice ? 0 : _startTime;
  Stop();
  Apply();
  if (_wave) _voice = detail::Output().Start(_wave->Clip(), *_settings, from, seconds);
}

void AudioSource::Pause() {
  if (IsPlaying()) SetPaused(true);
}

void AudioSource::Stop() {
  Silence();
  _startTime = 0;
}

}  // namespace engine
