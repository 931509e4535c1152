#pragma once
#include "engine/stream/Stream.h"

// How the parts of the window frame come in and leave.
namespace EdgeSlide {

// Hands `place` the eased way between two values, frame by frame, and runs `end` in place of the last step. A slide
// that takes the slot of a running one drops that with its end.
void Start(engine::SubscriptionSlot& slot, engine::Component& owner, float from, float to, float seconds,
           std::function<void(float)> place, engine::Action end);

}  // namespace EdgeSlide
