/*
 * Keeps the time of one playing animation and works out which events and completions a step
 * passes; Advance has to come before TakeCompletion.
 */
#include "engine/skeleton/TrackEntry.h"

#include <cmath>

namespace engine {

TrackEntry::TrackEntry(const Ref<SkeletonData>& data, const Animation2D& animation, int track, bool loop)
    : Loop(loop), _data(data), _animation(animation), _track(track) {}

float TrackEntry::PoseTime() const {
  float length = AnimationEnd();
  // Looping with length 1, a Time of 1.75 gives 0.75.
  return Loop ? Time - std::floor(Time / length) * length : std::min(Time, length);
}

std::vector<std::string> TrackEntry::Advance(float seconds) {
  // Backward steps fade too, and the entry's own TimeScale does not count.
  _fade -= _fadeSpeed * std::abs(seconds);
  float step = seconds * TimeScale;
  if (!std::isfinite(step)) return {};
  bool hasRested = !Loop && IsComplete();
  float length = AnimationEnd(), from = PoseTime(), to = from + step;
  Time = Loop ? Time + step : std::clamp(Time + step, 0.0f, length);
  std::vector<std::string> passed;
  if (hasRested || step <= 0) return passed;
  for (const Animation2D::Event& event : _animation.Events) {
    // A step from 0.25 to 0.5 leaves an event at 0.5 to the next step, which starts there.
    if (event.Time >= from && (event.Time < to || to >= length)) passed.push_back(event.Name);
  }
  for (const Animation2D::Event& event : _animation.Events) {
    if (Loop && to >= length && event.Time < PoseTime()) passed.push_back(event.Name);
  }
  return passed;
}

bool TrackEntry::TakeCompletion() {
  float rounds = std::floor(Time / AnimationEnd());
  // Going back lowers the stored count, so the end can be told again.
  return std::exchange(_completedRounds, rounds) < rounds;
}

}  // namespace engine
