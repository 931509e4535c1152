/*
 * Checks curves and gradients at, between and beyond their keys.
 */
#include "engine/math/Curve.h"

#include <gtest/gtest.h>

#include <limits>

#include "engine/math/Gradient.h"

using namespace engine;

TEST(Curve, HoldsItsEndsAndFollowsItsSlopes) {
  EXPECT_EQ(Curve().At(3), 0);
  Curve line = Curve::Linear(1, 10, 3, 20);
  for (auto [time, value] : {std::pair(0.0f, 10.0f), {1, 10}, {1.5f, 12.5f}, {2, 15}, {3, 20}, {9, 20}}) {
    EXPECT_FLOAT_EQ(line.At(time), value) << time;
  }
  Curve ease = Curve::EaseInOut(0, 0, 2, 1);
  // Steps of 0.25 are exact in binary, so the loop also reaches the end at 2.
  for (float t = 0; t <= 2; t += 0.25f) {
    float part = t / 2;
    EXPECT_NEAR(ease.At(t), 3 * part * part - 2 * part * part * part, 1e-6f);
  }
  Curve constant({{0, 0.7f}, {0.3f, 0.7f}});
  // Must be exact: the cubic adds a multiple of the difference to the first value, and that
  // difference is 0 here.
  EXPECT_EQ(constant.At(0.1f), 0.7f);
}

TEST(Curve, KeysStayInOrder) {
  Curve curve;
  curve.AddKey(1, 0);
  curve.AddKey(0, 1);
  EXPECT_FLOAT_EQ(curve.At(0.25f), 0.75f);
  curve.AddKey(0.5f, 1);
  EXPECT_FLOAT_EQ(curve.At(0.5f), 1);
  // Replaces the key at 0.5, so three keys remain.
  curve.AddKey(0.5f, 3);
  EXPECT_FLOAT_EQ(curve.At(0.5f), 3);
  EXPECT_EQ(curve.Keys().size(), 3u);
}

TEST(Curve, InfiniteSlopesMakeSteps) {
  constexpr float Step = std::numeric_limits<float>::infinity();
  Curve curve({{0, 1, 0, Step}, {1, 2}});
  // The first key's infinite slope holds its value until the time of the next.
  EXPECT_EQ(curve.At(0.99f), 1);
  EXPECT_EQ(curve.At(1), 2);
}

TEST(Gradient, BlendsBetweenItsKeys) {
  EXPECT_EQ(Gradient().At(0.5f), Color::White());
  // The keys come in the wrong order on purpose; 0.75 then lies midway between them.
  Gradient gradient({{1, {1, 0, 0, 1}}, {0.5f, {0, 0, 0, 0}}});
  EXPECT_EQ(gradient.At(0.2f), Color::Clear());
  EXPECT_EQ(gradient.At(0.75f), Color(0.5f, 0, 0, 0.5f));
  EXPECT_EQ(gradient.At(2), Color(1, 0, 0));
}
