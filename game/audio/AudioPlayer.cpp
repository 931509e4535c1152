#include "game/audio/AudioPlayer.h"

#include "engine/math/Numbers.h"
#include "engine/object/SceneObject.h"
#include "engine/stream/Sources.h"

REGISTER(AudioPlayer);

engine::Ref<AudioPlayer> AudioPlayer::Create(const std::string& name, const engine::Ref<engine::Transform>& parent) {
  engine::Ref<engine::SceneObject> object = engine::SceneObject::New(name);
  if (parent) object->Transform()->SetParent(parent, true);
  object->Add<engine::AudioSource>();
  return object->Add<AudioPlayer>();
}

void AudioPlayer::OnInitialization() {
  ComponentUiBase::OnInitialization();
  engine::EveryFrame().Subscribe(*this, [this] { Step(); });
}

engine::AudioSource& AudioPlayer::Source() const {
  if (!_source) _source = SceneObject()->Get<engine::AudioSource>();
  return *_source;
}

void AudioPlayer::SetMasterVolume(float volume) {
  _masterVolume = engine::Clamp(volume, 0, 1);
  Source().SetVolume(_masterVolume * _volume);
}

void AudioPlayer::SetVolume(float volume) {
  _volume = engine::Clamp(volume, 0, 1);
  Source().SetVolume(_masterVolume * _volume);
}

void AudioPlayer::Play(const engine::Ref<engine::Wave>& clip, bool loop, float volume, float delay,
                       engine::Callback callback) {
  if (clip) Play(clip, loop, volume, 0, clip->Length(), delay, std::move(callback));
}

void AudioPlayer::Play(const engine::Ref<engine::Wave>& clip, bool loop, float volume, float loopStartTime,
                       float loopEndTime, float delay, engine::Callback callback) {
  if (!clip) return;
  if (_isPlaying) Stop();
  SetVolume(volume);
  SetIsLoop(loop);
  LoopStartTime = loopStartTime;
  LoopEndTime = loopEndTime;
  _isPlaying = true;
  _isPaused = false;
  CallBack = std::move(callback);
  Source().SetWave(clip);
  Source().SetTime(0);
  Source().PlayDelayed(std::max(delay, 0.0f));
}

void AudioPlayer::Stop() {
  if (!Clip()) return;
  Source().Stop();
  Source().SetWave({});
  SetIsLoop(false);
  SetPitch(1);
  _isPlaying = false;
  _isPaused = false;
  LoopStartTime = LoopEndTime = 0;
  CallBack();
}

void AudioPlayer::Seek(float position) {
  constexpr float beforeEnd = 0.00001f;
  if (Clip()) Source().SetTime(engine::Clamp(position, 0, Clip()->Length() - beforeEnd));
}

void AudioPlayer::Pause() {
  if (!Clip() || _isPaused) return;
  Source().Pause();
  _isPaused = true;
}

void AudioPlayer::Resume() {
  if (!Clip() || !_isPaused) return;
  Source().UnPause();
  _isPaused = false;
}

void AudioPlayer::Step() {
  if (!_isPlaying || _isPaused) return;
  if (IsLoop() && Position() >= LoopEndTime) {
    Source().SetTime(Position() - (LoopEndTime - LoopStartTime));
    if (!Source().IsPlaying()) Source().Play();
  } else if (!Source().IsPlaying()) {
    Stop();
  }
}
