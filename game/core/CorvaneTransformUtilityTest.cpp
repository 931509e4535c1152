/*
 * Checks the layout sizes on three screens and the reading of touches by number. Both tests start
 * and shut down the engine themselves, the first one once for each screen size.
 */
#include "game/core/CorvaneTransformUtility.h"

#include <gtest/gtest.h>

#include "engine/app/App.h"
#include "engine/input/Input.h"
#include "game/core/TapUtility.h"

namespace {

TEST(CorvaneTransformUtilityTest, LayoutsFitIntoTheScreen) {
  struct Case {
    int Width, Height;
    bool IsPortrait;
    float Side;  // pixels left free on both sides
    int ReferenceWidth;
  };
  // 1080 / 1920 is 0.5625, a hair above the layouts' 0.5624, so even this wide screen counts as
  // portrait.
  const Case cases[] = {
      {1138, 640, false, 0, 1138}, {1920, 1080, true, 0, 1138}, {2340, 1080, false, 78, 1214},  // 1138 + 2 × 37.9
  };
  for (const Case& c : cases) {
    SCOPED_TRACE(c.Width);
    // The size is an option of the start, hence a new start for each case. The checks below are
    // EXPECT, which go on after a failure, so Shutdown is still reached.
    engine::App::Start({.ManualClock = true, .Width = c.Width, .Height = c.Height});
    float width = static_cast<float>(c.Width), height = static_cast<float>(c.Height);
    EXPECT_EQ(CorvaneTransformUtility::IsPortrait(), c.IsPortrait);
    EXPECT_EQ(CorvaneTransformUtility::SafeArea(), engine::Rect(c.Side, 0, width - 2 * c.Side, height));
    EXPECT_EQ(CorvaneTransformUtility::CanvasReferenceResolutionX(), c.ReferenceWidth);
    EXPECT_EQ(CorvaneTransformUtility::CanvasReferenceResolutionY(), 640);
    engine::App::Shutdown();
  }
}

TEST(TapUtilityTest, TouchesByNumber) {
  engine::App::Start({.ManualClock = true});
  EXPECT_EQ(TapUtility::GetTouch(), TapUtility::TouchInfo::None);
  EXPECT_EQ(TapUtility::GetTouchPosition(), engine::Vec3());
  engine::Input::Test::Press({30, 40});
  // The press is read after a step of the engine.
  engine::App::Step();
  EXPECT_EQ(TapUtility::GetTouch(), TapUtility::TouchInfo::Begin);
  EXPECT_EQ(TapUtility::GetTouchPosition(), engine::Vec3(30, 40, 0));
  // One touch is down and has the number 0, so 1 is out of range.
  EXPECT_THROW(TapUtility::GetTouch(1), std::out_of_range);
  engine::App::Shutdown();
}

}  // namespace
