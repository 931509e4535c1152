#include "engine/audio/MixerVoice.h"

#include <AL/al.h>
#include <AL/alext.h>

#include <algorithm>

#include "engine/audio/MixerDevice.h"
#include "engine/audio/Sound.h"

namespace engine::detail {

MixerVoice::MixerVoice(std::shared_ptr<MixerDevice> device, std::shared_ptr<const SoundClip> clip,
                       const VoiceSettings& settings, double time, double delay)
    : _device(std::move(device)),
      _clip(std::move(clip)),
      _buffer(MixerBuffer::Of(*_clip, _device)),
      _clock(_clip, settings, time, delay),
      _settings(settings) {
  if (_buffer) _source = _device->TakeSource();
  if (!_source) return;
  alSourcei(_source, AL_BUFFER, static_cast<ALint>(_buffer->Name));
  alSourcei(_source, AL_SOURCE_RELATIVE, AL_TRUE);
  alSourcei(_source, AL_DIRECT_CHANNELS_SOFT, _clip->Samples->Channels == 2);
  if (delay <= 0) Begin();
}

MixerVoice::~MixerVoice() {
  if (_source) _device->ReleaseSource(_source);
}

void MixerVoice::Begin() {
  _hasBegun = true;
  Apply(_settings);
  alSourcef(_source, AL_SEC_OFFSET, static_cast<ALfloat>(_clock.Time()));
  if (!_settings.IsPaused) alSourcePlay(_source);
}

void MixerVoice::Apply(const VoiceSettings& settings) {
  _clock.Apply(settings);
  bool wasPaused = _settings.IsPaused;
  _settings = settings;
  if (!_source || !_hasBegun) return;
  bool isBackwards = settings.Pitch < 0;  // the device cannot, so its time passes in silence
  float volume = isBackwards ? 0 : settings.Volume * Sound::CategoryVolume(settings.Category);
  alSourcef(_source, AL_GAIN, std::max(0.0f, volume));
  alSourcef(_source, AL_PITCH, std::max(0.0f, settings.Pitch));
  alSourcei(_source, AL_LOOPING, _clip->LoopEnd > 0 || settings.Loop);
  if (settings.IsPaused && !wasPaused) alSourcePause(_source);
  if (!settings.IsPaused && wasPaused) alSourcePlay(_source);
}

void MixerVoice::SetTime(double time) {
  _clock.SetTime(time);
  if (_source && _hasBegun) alSourcef(_source, AL_SEC_OFFSET, static_cast<ALfloat>(_clock.Time()));
}

bool MixerVoice::IsHeard() const {
  ALint state = AL_STOPPED;
  if (_source && _settings.Pitch > 0) alGetSourcei(_source, AL_SOURCE_STATE, &state);
  return state == AL_PLAYING;
}

// A device is a little behind the clock; nobody may cut off the rest.
bool MixerVoice::HasEnded() const { return _clock.HasEnded() && !IsHeard(); }

void MixerVoice::Follow() {
  if (!_source) return;
  if (!_hasBegun) {
    if (_clock.HasBegun()) Begin();
    return;
  }
  Apply(_settings);  // the volume of the category may have changed
  if (!_clip->Blocks.empty()) FollowBlocks();
}

// The device goes on into the following block for a part of a frame, then jumps by the length that keeps the beat.
void MixerVoice::FollowBlocks() {
  if (auto jump = _clock.TakeJump()) _jump = jump;
  if (!_jump) return;
  ALfloat heard = 0;
  alGetSourcef(_source, AL_SEC_OFFSET, &heard);
  if (!IsHeard()) {  // it has run into the end of the clip
    alSourcef(_source, AL_SEC_OFFSET, static_cast<ALfloat>(_clock.Time()));
    alSourcePlay(_source);
  } else if (heard >= _jump->From) {
    alSourcef(_source, AL_SEC_OFFSET, static_cast<ALfloat>(_jump->To + heard - _jump->From));
  } else {
    return;
  }
  _jump.reset();
}

}  // namespace engine::detail
