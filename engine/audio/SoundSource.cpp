#include "engine/audio/SoundSource.h"

#include "engine/audio/CueSheet.h"
#include "engine/audio/Playback.h"
#include "engine/audio/Sound.h"
#include "engine/audio/Voice.h"

namespace engine {

REGISTER(SoundSource);

SoundSource::SoundSource() : _settings(std::make_unique<detail::VoiceSettings>()) {}
SoundSource::~SoundSource() = default;

void SoundSource::SetVolume(float volume) {
  _volume = volume;
  Apply();
}
void SoundSource::SetPitch(float pitch) {
  _pitch = pitch;
  Apply();
}
void SoundSource::SetLoop(bool loop) {
  _loop = loop;
  Apply();
}

SoundStatus SoundSource::Status() const {
  if (!_voice) return _lastStatus;
  return _voice->HasEnded() ? SoundStatus::Ended : SoundStatus::Playing;
}

Ref<Playback> SoundSource::Start() {
  Stop();
  Ref<CueSheet> sheet = Sound::FindSheet(_sheet);
  auto clip = sheet ? sheet->Clip(_cue) : nullptr;
  if (!clip) {
    _lastStatus = SoundStatus::Ended;
    return {};
  }
  Apply();
  _voice = detail::Output().Start(clip, *_settings);
  return new Playback(_voice);
}

void SoundSource::Stop() {
  _voice.reset();
  _settings->IsPaused = false;
  _lastStatus = SoundStatus::Stopped;
}

void SoundSource::Pause(bool isPaused) {
  _settings->IsPaused = isPaused;
  Apply();
}
bool SoundSource::IsPaused() const { return _settings->IsPaused; }

void SoundSource::SetControl(const std::string& name, float value) {
  _settings->Controls[name] = value;
  Apply();
}
void SoundSource::SetSelector(const std::string& selector, const std::string& label) {
  _settings->Selectors[selector] = label;
}
void SoundSource::Update(const Ref<Playback>&) { Apply(); }
void SoundSource::SetCategory(const std::string& name) {
  _settings->Category = name;
  Apply();
}
void SoundSource::UnsetCategory() { SetCategory(""); }

void SoundSource::Apply() {
  _settings->Volume = _volume;
  _settings->Pitch = _pitch;
  _settings->Loop = _loop;
  if (_voice) _voice->Apply(*_settings);
}

}  // namespace engine
