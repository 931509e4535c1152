#pragma once
#include "game/core/EasingUtility.h"

// An eased way on one of the battle's clocks.
struct HudTween {
  enum class Clock {
    Steps,      // the fixed steps: rests while the battle is paused
    GameSteps,  // the same, as fast as the battle
    Frames      // real time
  };

  float Duration = 0;
  EasingUtility::EasingKind Easing = EasingUtility::EasingKind::Linear;
  Clock On = Clock::Steps;
  // In place of the clock: the seconds that each frame counts for.
  std::function<float()> Pace;

  // `apply` gets the eased share of the way, and exactly 1 before `done`. Nothing happens inside the call.
  engine::Subscription Play(engine::Component& owner, std::function<void(float share)> apply,
                            engine::Action done = {}) const;
};
