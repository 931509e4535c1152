#pragma once
#include "engine/audio/AudioSource.h"

// One wave on an audio source, with two volumes and a section that repeats. The component that has it steps it.
class WavePlayback {
public:
  virtual ~WavePlayback() = default;

  // Seconds.
  float LoopStartTime = 0;
  float LoopEndTime = 0;
  engine::Callback CallBack;  // run by Stop, and so at the end of the wave

  void Play(const engine::Ref<engine::Wave>& clip, bool loop = false, float volume = 1, float delay = 0,
            engine::Callback callback = {});
  // Repeats the part between the two times.
  void Play(const engine::Ref<engine::Wave>& clip, bool loop, float volume, float loopStartTime, float loopEndTime,
            float delay = 0, engine::Callback callback = {});
  void Stop();
  void Seek(float position);
  void Pause();
  void Resume();

  bool IsPlaying() const { return _isPlaying; }
  bool IsPaused() const { return _isPaused; }
  virtual engine::AudioSource& Source() const = 0;
  engine::Ref<engine::Wave> Clip() const { return Source().Wave(); }
  float Position() const { return Source().Time(); }
  bool IsLoop() const { return Source().Loop(); }
  void SetIsLoop(bool isLoop) { Source().SetLoop(isLoop); }
  float Pitch() const { return Source().Pitch(); }
  void SetPitch(float pitch) { Source().SetPitch(pitch); }
  float MasterVolume() const { return _masterVolume; }
  void SetMasterVolume(float volume);
  float Volume() const { return _volume; }
  void SetVolume(float volume);

protected:
  // With an audio source.
  static engine::Ref<engine::SceneObject> NewObject(const std::string& name,
                                                    const engine::Ref<engine::Transform>& parent);
  void Step();
  virtual void Complete() { CallBack(); }

  float _masterVolume = 1;
  float _volume = 1;

private:
  bool _isPlaying = false;
  bool _isPaused = false;
};
