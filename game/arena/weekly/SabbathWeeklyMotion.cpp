/*
 * Grow and Fade give EaseOver a setter to call over a set time, while ShrinkAway runs its own loop
 * frame by frame.
 */
#include "game/arena/weekly/SabbathWeeklyMotion.h"

#include "engine/ui/Image.h"
#include "game/core/EaseOver.h"

namespace SabbathWeeklyMotion {

engine::Routine Grow(engine::Component& owner, engine::Ref<engine::Transform> target, int frames) {
  return EaseOver(owner, Seconds(frames), EasingUtility::EaseOutQuad, [=](float scale) {
    target->SetLocalScale({scale, scale, 1});
  });
}

engine::Routine ShrinkAway(engine::Component& owner, engine::Ref<engine::Transform> target, int frames) {
  const float step = 1 / static_cast<float>(frames);
  // Starts from the present scale: at 0.5 with 4 frames it shows 0.25, then the object goes.
  for (float scale = target->LocalScale().x - step; scale > 0; scale -= step) {
    target->SetLocalScale({scale, scale, 1});
    co_await engine::NextFrame();
  }
  engine::Destroy(owner.SceneObject());
}

engine::Routine Fade(engine::Component& owner, engine::Ref<engine::Image> image, float alpha, int frames) {
  // Read at the call, so each step blends from the same starting alpha.
  const float from = image->Color().A;
  return EaseOver(owner, Seconds(frames), EasingUtility::Linear,
                  [=](float share) { image->SetAlpha(std::lerp(from, alpha, share)); });
}

}  // namespace SabbathWeeklyMotion
