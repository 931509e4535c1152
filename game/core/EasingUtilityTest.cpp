/*
 * Pins each easing curve to known results and checks the behaviour at the edges: unknown kinds,
 * values past 1 and angles across the zero mark. The main test runs over a table with one entry
 * for each kind and reaches the curves through GetEasingFunc, so it also catches functions that
 * stand in the wrong order there.
 */
#include "game/core/EasingUtility.h"

#include <gtest/gtest.h>

using EasingUtility::EasingKind;
using EasingUtility::GetEasingFunc;

namespace {

// From 2 to 12.
struct Case {
  EasingKind Kind;
  // The two points lie on both sides of 0.5, so each in-out curve is tested in both of its halves.
  float AtOneFifth;
  float AtSevenTenths;
};
// Some results lie outside of 2 to 12, such as 1.535 for EaseInBack and 13.25 for EaseOutElastic:
// these curves overshoot.
constexpr Case Cases[] = {
    {EasingKind::Linear, 4.0f, 9.0f},
    {EasingKind::Clerp, 4.0f, 9.0f},
    {EasingKind::Spring, 7.573f, 12.221f},
    {EasingKind::EaseInQuad, 2.4f, 6.9f},
    {EasingKind::EaseOutQuad, 5.6f, 11.1f},
    {EasingKind::EaseInOutQuad, 2.8f, 10.2f},
    {EasingKind::EaseInCubic, 2.08f, 5.43f},
    {EasingKind::EaseOutCubic, 6.88f, 11.73f},
    {EasingKind::EaseInOutCubic, 2.32f, 10.92f},
    {EasingKind::EaseInQuart, 2.016f, 4.401f},
    {EasingKind::EaseOutQuart, 7.904f, 11.919f},
    {EasingKind::EaseInOutQuart, 2.128f, 11.352f},
    {EasingKind::EaseInQuint, 2.003f, 3.681f},
    {EasingKind::EaseOutQuint, 8.723f, 11.976f},
    {EasingKind::EaseInOutQuint, 2.051f, 11.611f},
    {EasingKind::EaseInSine, 2.489f, 7.46f},
    {EasingKind::EaseOutSine, 5.09f, 10.91f},
    {EasingKind::EaseInOutSine, 2.955f, 9.939f},
    {EasingKind::EaseInExpo, 2.039f, 3.25f},
    {EasingKind::EaseOutExpo, 9.5f, 11.922f},
    {EasingKind::EaseInOutExpo, 2.078f, 11.688f},
    {EasingKind::EaseInCirc, 2.202f, 4.859f},
    {EasingKind::EaseOutCirc, 8.0f, 11.539f},
    {EasingKind::EaseInOutCirc, 2.417f, 11.0f},
    {EasingKind::EaseInBounce, 2.6f, 5.194f},
    {EasingKind::EaseOutBounce, 5.025f, 11.306f},
    {EasingKind::EaseInOutBounce, 3.138f, 11.55f},
    {EasingKind::EaseInBack, 1.535f, 2.929f},
    {EasingKind::EaseOutBack, 9.058f, 12.802f},
    {EasingKind::EaseInOutBack, 1.074f, 12.788f},
    {EasingKind::EaseInElastic, 1.98f, 3.25f},
    {EasingKind::EaseOutElastic, 13.25f, 12.039f},
    {EasingKind::EaseInOutElastic, 2.078f, 12.156f},
};

TEST(EasingUtilityTest, EachKindHasItsCurve) {
  for (const Case& c : Cases) {
    // Names the kind in a failure, as all of them share the same checks.
    SCOPED_TRACE(engine::NameOf(c.Kind));
    auto ease = GetEasingFunc(c.Kind);
    EXPECT_NEAR(ease(2, 12, 0.2f), c.AtOneFifth, 0.001f);
    EXPECT_NEAR(ease(2, 12, 0.7f), c.AtSevenTenths, 0.001f);
    EXPECT_NEAR(ease(2, 12, 0), 2, 0.01f);  // the expo curves miss the ends by a thousandth of the way
    EXPECT_NEAR(ease(2, 12, 1), 12, 0.01f);
  }
  // Fails when a new kind has no entry in the table above.
  EXPECT_EQ(std::size(Cases), engine::EnumValues<EasingKind>().size());
}

TEST(EasingUtilityTest, WhatLiesOutsideOfTheRange) {
  // The last kind has the number 32, so 33 is the first one past the table.
  EXPECT_EQ(GetEasingFunc(static_cast<EasingKind>(33)), EasingUtility::Linear);
  EXPECT_EQ(GetEasingFunc(static_cast<EasingKind>(-1)), EasingUtility::Linear);
  EXPECT_FLOAT_EQ(EasingUtility::Linear(0, 10, 1.5f), 10);
  // Spring clamps 2 to 1, where its swing has died away.
  EXPECT_FLOAT_EQ(EasingUtility::Spring(0, 1, 2), 1);
  // No clamp here: 1.5 squared is 2.25, so the curve runs on past its end.
  EXPECT_FLOAT_EQ(EasingUtility::EaseInQuad(0, 10, 1.5f), 22.5f);
  // The root would be taken of 1 - 2.25.
  EXPECT_TRUE(std::isnan(EasingUtility::EaseInCirc(0, 1, 1.5f)));
}

TEST(EasingUtilityTest, AnglesTakeTheShortWay) {
  // The short way has 20 degrees, and half of it leads from 350 to 360, which is not turned into
  // 0.
  EXPECT_FLOAT_EQ(EasingUtility::Clerp(350, 10, 0.5f), 360);
  // The same way downwards: 10 - 20 × 0.5.
  EXPECT_FLOAT_EQ(EasingUtility::Clerp(10, 350, 0.5f), 0);
  // At most 180 degrees apart, angles are blended directly.
  EXPECT_FLOAT_EQ(EasingUtility::Clerp(10, 100, 0.5f), 55);
}

}  // namespace
