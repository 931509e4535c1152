#include "engine/audio/AudioSource.h"

#include "engine/audio/Voice.h"

namespace engine {

REGISTER(AudioSource);

namespace {

detail::VoiceSettings SettingsOf(const AudioSource& source, bool isPaused) {
  detail::VoiceSettings settings;
  settings.Volume = source.Volume();
  settings.Pitch = source.Pitch();
  settings.Loop = source.Loop();
  settings.IsPaused = isPaused;
  return settings;
}

}  // namespace

void AudioSource::SetWave(const Ref<engine::Wave>& wave) {
  if (wave != _wave) Stop();
  _wave = wave;
}

float AudioSource::Time() const {
  if (!_voice) return _startTime;
  return _voice->HasEnded() ? 0 : static_cast<float>(_voice->Time());
}

void AudioSource::SetTime(float seconds) {
  if (_voice && !_voice->HasEnded()) return _voice->SetTime(seconds);
  _voice.reset();
  _startTime = seconds;
}

void AudioSource::SetVolume(float volume) {
  _volume = volume;
  Apply();
}
void AudioSource::SetPitch(float pitch) {
  _pitch = pitch;
  Apply();
}
void AudioSource::SetLoop(bool loop) {
  _loop = loop;
  Apply();
}

bool AudioSource::IsPlaying() const { return _voice && !_isPaused && !_voice->HasEnded(); }

void AudioSource::Play() {
  if (_isPaused) return UnPause();
  Start(0);
}

void AudioSource::PlayDelayed(float seconds) { Start(seconds); }

void AudioSource::Start(float delay) {
  float from = _voice ? 0 : _startTime;
  Stop();
  if (_wave) _voice = detail::Output().Start(_wave->Clip(), SettingsOf(*this, false), from, delay);
}

void AudioSource::Pause() {
  if (!IsPlaying()) return;
  _isPaused = true;
  Apply();
}

void AudioSource::UnPause() {
  if (!_isPaused) return;
  _isPaused = false;
  Apply();
}

void AudioSource::Stop() {
  _voice.reset();
  _isPaused = false;
  _startTime = 0;
}

void AudioSource::Apply() {
  if (_voice) _voice->Apply(SettingsOf(*this, _isPaused));
}

}  // namespace engine
