/*
 * Sizes a rectangle at the layouts' proportions to cover the screen, and again after each change
 * of window size. The shift by half the bottom safe area is made only once, at the start.
 */
#include "game/widgets/fit/BgScaleInitializer.h"

#include "game/core/CorvaneTransformUtility.h"
#include "game/widgets/fit/FollowScreen.h"

static engine::Vec2 CoveringSize() {
  using namespace CorvaneTransformUtility;
  float screen = ScreenAspectRatioHeight();
  if (IsPortrait()) {
    // At 2048x1536 the ratio is 0.75, and a height of 854 gives a width of about 1518.5.
    float height = std::ceil(CanvasReferenceResolutionX() * screen);
    return {height / AspectRatioHeight, height};
  }
  float width = std::ceil(CanvasReferenceResolutionY() / screen);
  return {width, width * AspectRatioHeight};
}

void BgScaleInitializer::OnStart() {
  if (!RectTransform()) return;
  FollowScreen(*this, [this] { RectTransform()->SetSize(CoveringSize()); });
  Transform()->SetLocalPosition({0, -CorvaneTransformUtility::SafeAreaBottom() / 2, 0});
}

REGISTER(BgScaleInitializer);
