#pragma once
#include <functional>

#include "engine/stream/Stream.h"
#include "game/audio/fwd.h"

namespace Corvane::Framework {

// Changes a volume evenly over a time.
class SoundFader {
public:
  SoundFader(engine::Component& owner, std::function<void(float)> setVolume);

  // A running fade ends where it is and calls back. No time = the target at once.
  SoundFader& Start(float fadeTime, float sourceVolume, float targetVolume);
  // From the present volume to the same target, anew.
  SoundFader& Update(float fadeTime);
  // For the end of the fade, in place of an earlier callback; at once when nothing fades.
  SoundFader& SetCallback(engine::Callback callback);
  // Ends it where it is and calls back.
  void Finish();
  void Close();

  bool IsFading() const { return _isFading; }
  float Volume() const { return _volume; }
  // Counts up from 0. A fade that interrupts another begins with the time of that one.
  float RemainingTime() const { return _remainingTime; }

private:
  void Run(float fadeTime);
  void Step(float fadeTime, float sourceVolume);

  engine::Component& _owner;
  std::function<void(float)> _setVolume;
  engine::SubscriptionSlot _timer;
  engine::Callback _callback;
  bool _isFading = false;
  float _volume = 1;
  float _targetVolume = 1;
  float _remainingTime = 0;
};

}  // namespace Corvane::Framework
