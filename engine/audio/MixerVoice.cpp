#include "engine/audio/MixerVoice.h"

#include <AL/al.h>
#include <AL/alext.h>

#include <algorithm>
#include <cmath>

#include "engine/audio/MixerDevice.h"
#include "engine/audio/MixerStream.h"
#include "engine/audio/Sound.h"

namespace engine::detail {

MixerVoice::MixerVoice(std::shared_ptr<MixerDevice> device, std::shared_ptr<const SoundClip> clip,
                       const VoiceSettings& settings, double time, double delay)
    : _device(std::move(device)), _clip(std::move(clip)), _clock(_clip, settings, time, delay), _settings(settings) {
  _clip->Stream ? AddStream() : AddPart(*_clip, nullptr);
  for (const SoundLayer& layer : _clip->Layers) AddPart(*layer.Clip, &layer);
  if (!_sources.empty() && delay <= 0) Begin();
}

MixerVoice::~MixerVoice() {
  for (size_t i = 0; i < _sources.size(); i++) _device->ReleaseSource(_sources[i], std::move(_parts[i].Sound));
}

void MixerVoice::AddPart(const SoundClip& clip, const SoundLayer* layer) {
  std::shared_ptr<MixerBuffer> buffer = MixerBuffer::Of(clip, _device);
  unsigned source = buffer ? _device->TakeSource() : 0;
  if (!source) return;
  alSourcei(source, AL_BUFFER, static_cast<ALint>(buffer->Name));
  alSourcei(source, AL_SOURCE_RELATIVE, AL_TRUE);
  alSourcei(source, AL_DIRECT_CHANNELS_SOFT, clip.Samples->Channels == 2);
  _parts.push_back({layer, std::move(buffer)});
  _sources.push_back(source);
}

void MixerVoice::AddStream() {
  unsigned source = _device->TakeSource();
  if (!source) return;
  _stream = std::make_shared<MixerStream>(_clip, _device, source);
  alSourcei(source, AL_SOURCE_RELATIVE, AL_TRUE);
  alSourcei(source, AL_DIRECT_CHANNELS_SOFT, _clip->Stream->Channels == 2);
  _parts.push_back({nullptr, _stream});
  _sources.push_back(source);
}

float MixerVoice::ShareOf(const SoundLayer& layer) const {
  if (!layer.Selector.empty()) {
    auto isOfSelector = [&](const SoundLayer& other) { return other.Selector == layer.Selector; };
    const std::string* label = _settings.Selectors.Find(layer.Selector);
    if (!label) label = &std::find_if(_clip->Layers.begin(), _clip->Layers.end(), isOfSelector)->Label;
    if (*label != layer.Label) return 0;
  }
  if (layer.Control.empty()) return 1;
  const float* control = _settings.Controls.Find(layer.Control);
  return std::clamp(control ? *control : Sound::GameVariable(layer.Control), 0.0f, 1.0f);
}

void MixerVoice::Begin() {
  _hasBegun = true;
  Apply(_settings);
  PlayFrom(_clock.Time());
}

// Only sources that start in one call keep in step.
void MixerVoice::PlayFrom(double time) {
  auto count = static_cast<ALsizei>(_sources.size());
  alSourceRewindv(count, _sources.data());
  if (_stream) {
    _stream->Begin(time, IsLoop());
  } else {
    for (unsigned source : _sources) alSourcef(source, AL_SEC_OFFSET, static_cast<ALfloat>(time));
  }
  if (!_settings.IsPaused) alSourcePlayv(count, _sources.data());
}

void MixerVoice::Apply(const VoiceSettings& settings) {
  _clock.Apply(settings);
  bool wasPaused = _settings.IsPaused;
  _settings = settings;
  if (_sources.empty() || !_hasBegun) return;
  bool isBackwards = settings.Pitch < 0;  // the device cannot, so its time passes in silence
  float volume = isBackwards ? 0 : settings.Volume * Sound::CategoryVolume(settings.Category);
  for (size_t i = 0; i < _sources.size(); i++) {
    const SoundLayer* layer = _parts[i].Layer;
    alSourcef(_sources[i], AL_GAIN, std::max(0.0f, volume * (layer ? ShareOf(*layer) : 1)));
    alSourcef(_sources[i], AL_PITCH, std::max(0.0f, settings.Pitch));
    alSourcei(_sources[i], AL_LOOPING, !_stream && IsLoop());
  }
  auto count = static_cast<ALsizei>(_sources.size());
  if (settings.IsPaused && !wasPaused) alSourcePausev(count, _sources.data());
  // The device would play a sound again that has ended.
  if (!settings.IsPaused && wasPaused && !_clock.HasEnded()) alSourcePlayv(count, _sources.data());
}

void MixerVoice::SetTime(double time) {
  _clock.SetTime(time);
  if (!_sources.empty() && _hasBegun && !_clock.HasEnded()) PlayFrom(_clock.Time());
}

bool MixerVoice::IsHeard() const {
  ALint state = AL_STOPPED;
  if (!_sources.empty() && _settings.Pitch > 0) alGetSourcei(_sources.front(), AL_SOURCE_STATE, &state);
  return state == AL_PLAYING;
}

// A device is a little behind the clock; nobody may cut off the rest.
bool MixerVoice::HasEnded() const { return _clock.HasEnded() && !IsHeard(); }

void MixerVoice::Follow() {
  if (_sources.empty()) return;
  if (!_hasBegun) {
    if (_clock.HasBegun()) Begin();
    return;
  }
  Apply(_settings);  // the volume of the category or a game variable may have changed
  if (!_clip->Blocks.empty()) FollowBlocks();
  if (!_stream || _settings.IsPaused || _clock.HasEnded()) return;
  _stream->Feed(IsLoop());
  if (_stream->IsStarved()) PlayFrom(_clock.Time());
}

// The device goes on into the following block for a part of a frame, then jumps by the length that keeps the beat.
void MixerVoice::FollowBlocks() {
  if (auto jump = _clock.TakeJump()) _jump = jump;
  if (!_jump) return;
  ALfloat heard = 0;
  alGetSourcef(_sources.front(), AL_SEC_OFFSET, &heard);
  double beyond = heard - _jump->From;
  // After the last block of a loop it has gone on with the first.
  double loop = _clip->LoopEnd > 0 ? _clip->LoopEnd - _clip->LoopStart : _settings.Loop ? _clip->Length : 0;
  if (loop > 0) beyond = std::remainder(beyond, loop);
  bool isHeard = IsHeard();  // else it has run into the end of the clip
  if (isHeard && beyond < 0) return;
  PlayFrom(isHeard ? _jump->To + beyond : _clock.Time());
  _jump.reset();
}

}  // namespace engine::detail
