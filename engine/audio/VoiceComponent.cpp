/*
 * Copies volume, pitch and loop into the settings and hands them to the voice, if there is one.
 */
#include "engine/audio/VoiceComponent.h"

#include "engine/audio/Voice.h"

namespace engine {

VoiceComponent::VoiceComponent() : _settings(std::make_unique<detail::VoiceSettings>()) {}
VoiceComponent::~VoiceComponent() = default;

void VoiceComponent::SetVolume(float volume) {
  _volume = volume;
  Apply();
}
void VoiceComponent::SetPitch(float pitch) {
  _pitch = pitch;
  Apply();
}
void VoiceComponent::SetLoop(bool loop) {
  _loop = loop;
  Apply();
}

bool VoiceComponent::IsPaused() const { return _settings->IsPaused; }
void VoiceComponent::SetPaused(bool isPaused) {
  _settings->IsPaused = isPaused;
  Apply();
}

void VoiceComponent::Silence() {
  _voice.reset();
  _wasAudible = false;
  // A pause ends with its sound, so the next one starts running.
  _settings->IsPaused = false;
}

void VoiceComponent::Apply() {
  _settings->Volume = _volume;
  _settings->Pitch = _pitch;
  _settings->Loop = _loop;
  if (!_voice) return;
  _voice->Apply(*_settings);
  if (!_wasAudible && _volume > 0 && !IsPaused() && !_voice->HasEnded()) {
    // Set before the call, so that an OnAudible that changes a value does not come back here.
    _wasAudible = true;
    OnAudible();
  }
}

}  // namespace engine
