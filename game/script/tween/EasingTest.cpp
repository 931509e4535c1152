/*
 * Holds the named curves to worked values, the adjustable ones to their formula, and the lookup to
 * its failure. The table goes through Easing::GetFunction, so one entry tests both the name and
 * the curve behind it. Inner points may be off by 1e-5 and the ends by 1e-6, while three ends are
 * also asked for exactly.
 */
#include "game/script/tween/Easing.h"

#include <gtest/gtest.h>

#include <cmath>

#include "engine/files/Log.h"
#include "engine/math/Vectors.h"
#include "engine/testing/ExpectedErrors.h"

namespace {

struct CurveCase {
  const char* Name;
  float Quarter, Half, ThreeQuarters;
};

TEST(EasingTest, CurvesAreFoundByName) {
  // The first entry names its type so that the list has one to deduce; the others follow it.
  for (const CurveCase& curve : {CurveCase{"None", 0.25f, 0.5f, 0.75f},
                                 {"Linear", 0.25f, 0.5f, 0.75f},
                                 {"QuadIn", 0.0625f, 0.25f, 0.5625f},
                                 {"QuadOut", 0.4375f, 0.75f, 0.9375f},
                                 {"QuadInOut", 0.125f, 0.5f, 0.875f},
                                 {"CubicOut", 0.578125f, 0.875f, 0.984375f},
                                 {"QuartInOut", 0.03125f, 0.5f, 0.96875f},
                                 {"QuintIn", 0.0009765625f, 0.03125f, 0.2373046875f},
                                 {"SineIn", 0.07612047f, 0.29289322f, 0.61731657f},
                                 {"SineOut", 0.38268343f, 0.70710678f, 0.92387953f},
                                 {"SineInOut", 0.14644661f, 0.5f, 0.85355339f},
                                 {"ExpoIn", 0.00552427f, 0.03125f, 0.1767767f},
                                 {"ExpoInOut", 0.015625f, 0.5f, 0.984375f},
                                 {"CircOut", 0.66143783f, 0.8660254f, 0.96824584f},
                                 {"CircInOut", 0.0669873f, 0.5f, 0.9330127f},
                                 {"ElasticIn", -0.00552427f, -0.015625f, 0.08838835f},
                                 {"ElasticOut", 0.91161165f, 1.015625f, 1.00552427f},
                                 {"ElasticInOut", 0.01196951f, 0.5f, 0.98803049f},
                                 {"BackIn", -0.06413656f, -0.0876975f, 0.1825903f},
                                 {"BackOut", 0.8174097f, 1.0876975f, 1.06413656f},
                                 {"BackInOut", -0.09968184f, 0.5f, 1.09968184f},
                                 {"BounceIn", 0.02734375f, 0.234375f, 0.52734375f},
                                 {"BounceOut", 0.47265625f, 0.765625f, 0.97265625f},
                                 {"BounceInOut", 0.1171875f, 0.5f, 0.8828125f}}) {
    ScriptEngine::EasingFunction function = Easing::GetFunction(curve.Name);
    ASSERT_TRUE(function) << curve.Name;
    EXPECT_NEAR(function(0.25f), curve.Quarter, 1e-5) << curve.Name;
    EXPECT_NEAR(function(0.5f), curve.Half, 1e-5) << curve.Name;
    EXPECT_NEAR(function(0.75f), curve.ThreeQuarters, 1e-5) << curve.Name;
    EXPECT_NEAR(function(0), 0, 1e-6) << curve.Name;
    EXPECT_NEAR(function(1), 1, 1e-6) << curve.Name;
  }
  EXPECT_EQ(Easing::BounceOut(1), 1);
  // The bare formula 2^(10(t - 1)) gives about 0.00098 here, so the curve has to meet its end in
  // another way.
  EXPECT_EQ(Easing::ExpoIn(0), 0);
  EXPECT_EQ(Easing::ExpoOut(1), 1);
}

TEST(EasingTest, AmplitudeAndOvershootAreFree) {
  // At 0.1 the decay is 2^(-10 * 0.1) = 0.5; the shift is period / 2pi * asin(1 / amplitude) = 0.5
  // / 12, and 2pi / 0.5 gives the factor 4pi. The result is about 1.669.
  EXPECT_NEAR(Easing::ElasticOutWith(2, 0.5f)(0.1f), 1 + 2 * 0.5 * std::sin((0.1 - 0.5 / 12) * 4 * engine::Pi), 1e-5);
  // Without overshoot the curve is the plain cube: 0.5^3 = 0.125.
  EXPECT_NEAR(Easing::BackInWith(0)(0.5f), 0.125f, 1e-6);
}

TEST(EasingTest, UnknownNamesAreToldInTheLog) {
  engine::ExpectError("Unsupported easing function");
  for (const char* name : {"quadin", "BackInWith", ""}) {
    // Cleared for each name, so that the one line counted below belongs to this lookup.
    engine::Log::ClearLines();
    EXPECT_FALSE(Easing::GetFunction(name));
    ASSERT_EQ(engine::Log::Lines().size(), 1);
    EXPECT_NE(engine::Log::Lines()[0].find(std::string("Unsupported easing function name: ") + name),
              std::string::npos);
  }
  engine::Log::ClearLines();
}

}  // namespace
