#pragma once
#include "engine/audio/VoiceComponent.h"
#include "engine/audio/Wave.h"

namespace engine {

// Plays a wave, apart from the sheets of Sound.
class AudioSource : public VoiceComponent {
public:
  const Ref<engine::Wave>& Wave() const { return _wave; }
  // Another wave stops what plays.
  void SetWave(const Ref<engine::Wave>& wave);
  // Seconds from the beginning; 0 when the wave has ended. Set before Play, it says where to begin.
  float Time() const;
  void SetTime(float seconds);
  // Also while a delayed start waits; not while paused.
  bool IsPlaying() const;

  // A playing wave begins anew, a paused one goes on.
  void Play();
  void PlayDelayed(float seconds);
  void Pause();
  void UnPause() { SetPaused(false); }
  void Stop();

private:
  Ref<engine::Wave> _wave;
  float _startTime = 0;  // for the next Play
  FIELDS_ON(VoiceComponent, AS(Wave, _wave))
};

}  // namespace engine
