#pragma once
#include <memory>

#include "engine/audio/Wave.h"
#include "engine/object/Component.h"

namespace engine {

namespace detail {
class Voice;
}

// Plays one wave, apart from the sheets of Sound; goes on while its object is inactive.
class AudioSource : public Component {
public:
  const Ref<engine::Wave>& Wave() const { return _wave; }
  // Stops what plays.
  void SetWave(const Ref<engine::Wave>& wave);
  // Seconds from the beginning; 0 when it has ended. Set before Play, it says where to begin.
  float Time() const;
  void SetTime(float seconds);
  float Volume() const { return _volume; }
  void SetVolume(float volume);
  // Not clamped: 2 plays twice as fast, −1 backwards.
  float Pitch() const { return _pitch; }
  void SetPitch(float pitch);
  bool Loop() const { return _loop; }
  void SetLoop(bool loop);
  // Also while a delayed start waits; not while paused.
  bool IsPlaying() const;

  // A playing wave begins anew, a paused one goes on.
  void Play();
  void PlayDelayed(float seconds);
  void Pause();
  void UnPause();
  void Stop();

  void OnFieldsSet() override { Apply(); }
  void OnRemove() override { Stop(); }

private:
  void Start(float delay);
  void Apply();

  Ref<engine::Wave> _wave;
  float _volume = 1;
  float _pitch = 1;
  bool _loop = false;
  bool _isPaused = false;
  float _startTime = 0;  // for the next Play
  std::shared_ptr<detail::Voice> _voice;
  FIELDS(AS(Wave, _wave), AS(Volume, _volume), AS(Pitch, _pitch), AS(Loop, _loop))
};

}  // namespace engine
