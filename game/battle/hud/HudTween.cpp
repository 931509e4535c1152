/*
 * Turns an easing and a duration into a running subscription that feeds `apply` with shares from 0
 * to 1, paced by Pace if it is set and by the chosen clock otherwise.
 */
#include "game/battle/hud/HudTween.h"

#include "game/battle/flow/BattleUtility.h"

engine::Subscription HudTween::Play(engine::Component& owner, std::function<void(float)> apply,
                                    engine::Action done) const {
  auto tick = [easing = Easing, duration = Duration, apply](float timeLeft) {
    apply(BattleUtility::GetEasingValue(easing, duration, timeLeft, 0, 1));
  };
  // The last `apply` comes before `done`, so `done` may start the same way anew.
  auto end = [apply, done = std::move(done)] {
    apply(1);
    if (done) done();
  };
  if (Pace) return BattleUtility::PacedEveryAction(Duration, tick, end, owner, Pace);
  if (On == Clock::Frames) return BattleUtility::UnscaledEveryAction(Duration, tick, end, owner, false);
  return BattleUtility::EveryAction(Duration, tick, end, owner, On == Clock::GameSteps);
}
