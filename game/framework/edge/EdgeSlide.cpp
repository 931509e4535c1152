/*
 * Turns a stopwatch into eased steps between two values: after 0.1 of 0.2 seconds the share is
 * 0.5, and place gets the middle.
 */
#include "game/framework/edge/EdgeSlide.h"

#include "game/core/EasingUtility.h"
#include "game/core/ObservableUtility.h"

void EdgeSlide::Start(engine::SubscriptionSlot& slot, engine::Component& owner, float from, float to, float seconds,
                      std::function<void(float)> place, engine::Action end) {
  auto step = [=](float elapsed) { place(EasingUtility::EaseInOutSine(from, to, elapsed / seconds)); };
  slot.Subscribe(ObservableUtility::StopWatch(seconds), owner, step, {}, std::move(end));
}
