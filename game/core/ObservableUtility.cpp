/*
 * Adds up the clock's deltas at each tick and passes the total on until it exceeds the limit. Both
 * watches share this and differ in their ticks.
 */
#include "game/core/ObservableUtility.h"

#include "engine/app/Time.h"
#include "engine/stream/Sources.h"

namespace ObservableUtility {

namespace {

engine::Stream<float> Measure(const engine::Stream<>& ticks, float time, bool isUnscaledTime) {
  auto elapsed = [isUnscaledTime, total = 0.0f]() mutable {
    return total += isUnscaledTime ? engine::Time::UnscaledDelta() : engine::Time::Delta();
  };
  // With a limit of 1 and ticks of 0.3, the totals 0.3, 0.6 and 0.9 pass; 1.2 ends the stream.
  return ticks.Select(elapsed).TakeWhile([time](float total) { return total <= time; });
}

}  // namespace

engine::Stream<float> StopWatch(float time, bool isUnscaledTime) {
  return Measure(engine::EveryFrame(), time, isUnscaledTime);
}

engine::Stream<float> FixedTimeStopWatch(float time, bool isUnscaledTime) {
  return Measure(engine::EveryFixedStep(), time, isUnscaledTime);
}

}  // namespace ObservableUtility
