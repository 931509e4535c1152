#pragma once
#include "engine/stream/Routine.h"

// The movements of the weekly reward. Its layouts count in frames, 30 to a second whatever the display does.
namespace SabbathWeeklyMotion {

constexpr float Seconds(int frames) { return static_cast<float>(frames) / 30; }

// From nothing to its full size.
engine::Routine Grow(engine::Component& owner, engine::Ref<engine::Transform> target, int frames);
// By that part of its full size in each displayed frame; then the owner's object goes.
engine::Routine ShrinkAway(engine::Component& owner, engine::Ref<engine::Transform> target, int frames);
// Its alpha alone, evenly, from what it is.
engine::Routine Fade(engine::Component& owner, engine::Ref<engine::Image> image, float alpha, int frames);

}  // namespace SabbathWeeklyMotion
