/*
 * Plays an easing curve as a coroutine, one step a frame.
 */
#include "game/core/EaseOver.h"

engine::Routine EaseOver(engine::Component&, float seconds, EasingUtility::EasingFunction ease,
                         std::function<void(float share)> step) {
  for (float time = 0; time < seconds; time += engine::Time::Delta()) {
    step(ease(0, 1, time / seconds));
    co_await engine::NextFrame();
  }
  // The loop ends before the full share, and some curves miss 1. With zero seconds this is the
  // only step.
  step(1);
}
