/*
 * Turns frames into a running time, handing out the old sum while it stores the next, so 0 comes
 * first.
 */
#include "game/widgets/gauge/FrameTimer.h"

#include "engine/app/Time.h"

engine::Stream<float> FrameTimer(float time, std::function<float()> speed, const engine::Stream<>& frames) {
  auto advance = [speed, next = 0.0f]() mutable {
    return std::exchange(next, next + engine::Time::Delta() * (speed ? speed() : 1));
  };
  return frames.Select(advance).TakeWhile([time](float now) { return now < time; });
}
