/*
 * Drives one audio source from Play through Step to Stop. Play replaces whatever runs, Step
 * handles the repeat and notices the end, and Stop clears the wave and reports completion. An
 * empty Clip means idle, and Stop, Seek, Pause and Resume then do nothing.
 */
#include "game/audio/WavePlayback.h"

#include "engine/math/Numbers.h"

engine::Ref<engine::SceneObject> WavePlayback::NewObject(const std::string& name,
                                                         const engine::Ref<engine::Transform>& parent) {
  engine::Ref<engine::SceneObject> object = engine::SceneObject::New(name);
  if (parent) object->Transform()->SetParent(parent, true);
  object->Add<engine::AudioSource>();
  return object;
}

void WavePlayback::SetMasterVolume(float volume) {
  _masterVolume = engine::Clamp(volume, 0, 1);
  // Both factors are kept apart so that either can change alone: master 0.5 and volume 0.4 give
  // 0.2.
  Source().SetVolume(_masterVolume * _volume);
}

void WavePlayback::SetVolume(float volume) {
  _volume = engine::Clamp(volume, 0, 1);
  Source().SetVolume(_masterVolume * _volume);
}

void WavePlayback::Play(const engine::Ref<engine::Wave>& clip, bool loop, float volume, float delay,
                        engine::Callback callback) {
  if (clip) Play(clip, loop, volume, 0, clip->Length(), delay, std::move(callback));
}

void WavePlayback::Play(const engine::Ref<engine::Wave>& clip, bool loop, float volume, float loopStartTime,
                        float loopEndTime, float delay, engine::Callback callback) {
  if (!clip) return;
  // Has to come before CallBack is replaced, so that the interrupted wave runs its own callback
  // and not the new one.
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

void WavePlayback::Stop() {
  if (!Clip()) return;
  Source().Stop();
  Source().SetWave({});
  SetIsLoop(false);
  SetPitch(1);
  _isPlaying = false;
  _isPaused = false;
  LoopStartTime = LoopEndTime = 0;
  // Comes last, so the callback finds the playback already idle.
  Complete();
}

void WavePlayback::Seek(float position) {
  constexpr float beforeEnd = 0.00001f;
  if (Clip()) Source().SetTime(engine::Clamp(position, 0, Clip()->Length() - beforeEnd));
}

void WavePlayback::Pause() {
  if (!Clip() || _isPaused) return;
  Source().Pause();
  _isPaused = true;
}

void WavePlayback::Resume() {
  if (!Clip() || !_isPaused) return;
  Source().UnPause();
  _isPaused = false;
}

void WavePlayback::Step() {
  if (!_isPlaying || _isPaused) return;
  if (IsLoop() && Position() >= LoopEndTime) {
    // Keeps the overshoot so that the rhythm holds: with a section from 2 to 10, position 10.05
    // becomes 2.05.
    Source().SetTime(Position() - (LoopEndTime - LoopStartTime));
    if (!Source().IsPlaying()) Source().Play();
  } else if (!Source().IsPlaying()) {
    Stop();
  }
}
