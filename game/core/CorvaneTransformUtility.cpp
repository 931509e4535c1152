/*
 * Relates the screen to the layouts by comparing height-to-width ratios and by scaling pixels to
 * layout units. SafeArea is the base for the insets, which in turn enlarge the canvas. Nothing is
 * stored, so each call follows the current screen.
 */
#include "game/core/CorvaneTransformUtility.h"

#include <cmath>

#include "engine/math/Numbers.h"
#include "engine/render/Screen.h"
#include "game/core/ScreenUtility.h"

namespace Corvane::Framework::CorvaneTransformUtility {

float ScreenAspectRatioHeight() { return ScreenUtility::Height() / ScreenUtility::Width(); }
bool IsPortrait() { return AspectRatioHeight < ScreenAspectRatioHeight(); }
bool IsPortraitSafeArea() {
  engine::Rect area = SafeArea();
  return AspectRatioHeight < area.Height / area.Width;
}

engine::Rect SafeArea() {
  engine::Rect area = engine::Screen::SafeArea();
  bool hasInset = area.X >= 1 || area.Y >= 1;
  // The limit is 640 / 1138 - 0.05, about 0.512. A screen of 2340 × 1080 has 0.462 and gets 2340 /
  // 30 = 78 pixels on each side.
  if (hasInset || ScreenAspectRatioHeight() >= AspectRatioHeight - 0.05f) return area;
  float side = ScreenUtility::Width() / 30;
  return {side, area.Y, ScreenUtility::Width() - 2 * side, ScreenUtility::Height()};
}

float CorvaneWidthRatio() { return CorvaneWidth / ScreenUtility::Width(); }
float CorvaneHeightRatio() { return CorvaneHeight / ScreenUtility::Height(); }
float SafeAreaSide() { return SafeArea().X * CorvaneWidthRatio(); }
float SafeAreaBottom() { return SafeArea().Y * CorvaneHeightRatio(); }
// The left inset counts twice to keep the layouts centred: 1138 + 2 × 37.93 is rounded up to 1214.
int CanvasReferenceResolutionX() { return engine::ToInt(std::ceil(CorvaneWidth + 2 * SafeAreaSide())); }
int CanvasReferenceResolutionY() { return engine::ToInt(std::ceil(CorvaneHeight + SafeAreaBottom())); }

}  // namespace Corvane::Framework::CorvaneTransformUtility
