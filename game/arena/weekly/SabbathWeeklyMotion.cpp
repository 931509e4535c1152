#include "game/arena/weekly/SabbathWeeklyMotion.h"

#include "engine/ui/Image.h"
#include "game/core/EasingUtility.h"

namespace SabbathWeeklyMotion {

engine::Routine Grow(engine::Component&, engine::Ref<engine::Transform> target, int frames) {
  for (float elapsed = 0; elapsed < Seconds(frames); elapsed += engine::Time::Delta()) {
    float scale = EasingUtility::EaseOutQuad(0, 1, elapsed / Seconds(frames));
    target->SetLocalScale({scale, scale, 1});
    co_await engine::NextFrame();
  }
  target->SetLocalScale({1, 1, 1});
}

engine::Routine ShrinkAway(engine::Component& owner, engine::Ref<engine::Transform> target, int frames) {
  const float step = 1 / static_cast<float>(frames);
  for (float scale = target->LocalScale().x - step; scale > 0; scale -= step) {
    target->SetLocalScale({scale, scale, 1});
    co_await engine::NextFrame();
  }
  engine::Destroy(owner.SceneObject());
}

engine::Routine Fade(engine::Component&, engine::Ref<engine::Image> image, float alpha, int frames) {
  const float from = image->Color().A;
  for (float elapsed = 0; elapsed < Seconds(frames); elapsed += engine::Time::Delta()) {
    image->SetAlpha(std::lerp(from, alpha, elapsed / Seconds(frames)));
    co_await engine::NextFrame();
  }
  image->SetAlpha(alpha);
}

}  // namespace SabbathWeeklyMotion
