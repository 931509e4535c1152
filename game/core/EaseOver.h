#pragma once
#include <functional>

#include "game/core/EasingUtility.h"

// Hands `step` the eased way from 0 to 1, at once and then in each frame of game time; the last one is 1.
engine::Routine EaseOver(engine::Component& owner, float seconds, EasingUtility::EasingFunction ease,
                         std::function<void(float share)> step);
