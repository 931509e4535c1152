/*
 * Computes easing curves, which turn a share of time from 0 to 1 into a position that may swing
 * beyond that range. For most families a formula gives the way in, and Out and InOut derive the
 * other two from it. Elastic and Back curves take settings, so their factories return closures,
 * and the plain functions call these with defaults. GetFunction finds the plain functions by name
 * for scripts and other callers that have only text.
 */
#include "game/script/tween/Easing.h"

#include <cmath>
#include <map>

#include "engine/math/Vectors.h"
#include "game/core/EasingUtility.h"
#include "game/core/LogUtility.h"

namespace ScriptEngine::Easing {

namespace {

using engine::Pi;

// With this value Back dips to about -0.1 near t = 0.42 before it rises to 1.
constexpr float BackOvershoot = 1.70158f;

float PowerOfTwo(float exponent) { return std::pow(2.0f, exponent); }

// The way out of a curve is its way in, turned round; there and back joins halves of both.
template <class F>
float Out(F in, float t) {
  // For QuadIn at 0.25 this gives 1 - 0.75 * 0.75 = 0.4375. Applied twice it returns the first
  // curve, which is how BounceIn comes from BounceOut.
  return 1 - in(1 - t);
}
template <class F>
float InOut(F in, float t) {
  // Runs the curve at double speed and half height, first forward and then turned round: with
  // QuadIn, 0.25 gives 0.125 and 0.75 gives 0.875. The halves meet at 0.5 if the curve ends at 1.
  float u = 2 * t;
  return u < 1 ? 0.5f * in(u) : 0.5f * (2 - in(2 - u));
}

// Is 0 at 0 and 1 at 1 whatever the overshoot, and negative in between while t is below overshoot
// / (overshoot + 1).
float Back(float t, float overshoot) { return t * t * ((overshoot + 1) * t - overshoot); }

// A wave that grows towards its end.
struct Elastic {
  // An amplitude below 1 is raised to 1, as the arcsine of 1 / amplitude would not exist. A
  // quarter period is what the other branch yields for exactly 1.
  Elastic(float amplitude, float period) : Amplitude(std::fmax(amplitude, 1)), Period(period) {
    // The shift makes Amplitude * Wave(0) equal -1, so Growing(0) is 1 and Fading(0) is -1. The
    // curves below count on this to meet their ends.
    Shift = amplitude < 1 ? period / 4 : period / (2 * Pi) * std::asin(1 / amplitude);
  }
  // Meant for v from -1 to 0, where the power climbs from 1/1024 to 1; Fading mirrors it for v
  // from 0 to 1.
  float Growing(float v) const { return -(Amplitude * PowerOfTwo(10 * v) * Wave(v)); }
  float Fading(float v) const { return Amplitude * PowerOfTwo(-10 * v) * Wave(v); }
  // Period must not be 0; the factories replace a 0 by their default.
  float Wave(float v) const { return std::sin((v - Shift) * (2 * Pi) / Period); }

  float Amplitude;
  float Period;
  float Shift;
};

constexpr float ElasticPeriod = 0.3f;
// Measured in v, which spans 2 in the curve there and back, so one wave takes 0.225 of the time.
constexpr float ElasticInOutPeriod = 0.45f;

// The ends are exact.
template <class F>
EasingFunction ElasticCurve(float amplitude, float period, F curve) {
  // The wave is worked out once and kept in the closure. Without the test for the ends, the curve
  // could miss them by up to 1/1024 of the amplitude.
  return [=, wave = Elastic(amplitude, period)](float t) { return t == 0 || t == 1 ? t : curve(wave, t); };
}

}  // namespace

// The same straight line as Linear; a tween without an easing function falls back on it.
float None(float t) { return t; }
float Linear(float t) { return t; }
float QuadIn(float t) { return t * t; }
float QuadOut(float t) { return Out(QuadIn, t); }
float QuadInOut(float t) { return InOut(QuadIn, t); }
float CubicIn(float t) { return t * t * t; }
float CubicOut(float t) { return Out(CubicIn, t); }
float CubicInOut(float t) { return InOut(CubicIn, t); }
float QuartIn(float t) { return t * t * t * t; }
float QuartOut(float t) { return Out(QuartIn, t); }
float QuartInOut(float t) { return InOut(QuartIn, t); }
float QuintIn(float t) { return t * t * t * t * t; }
float QuintOut(float t) { return Out(QuintIn, t); }
float QuintInOut(float t) { return InOut(QuintIn, t); }
float SineIn(float t) { return 1 - std::cos(t * Pi / 2); }
float SineOut(float t) { return std::sin(t * Pi / 2); }
float SineInOut(float t) { return 0.5f * (1 - std::cos(t * Pi)); }
// The power alone would start at 1/1024 rather than 0. Out and InOut evaluate this at 0 for their
// last point, so they too end exactly.
float ExpoIn(float t) { return t == 0 ? 0 : PowerOfTwo(10 * (t - 1)); }
float ExpoOut(float t) { return Out(ExpoIn, t); }
float ExpoInOut(float t) { return InOut(ExpoIn, t); }
// A quarter circle: 0.6 gives 1 - 0.8 = 0.2. Beyond 1 the root has no real value and the result is
// NaN.
float CircIn(float t) { return 1 - std::sqrt(1 - t * t); }
float CircOut(float t) { return Out(CircIn, t); }
float CircInOut(float t) { return InOut(CircIn, t); }
// The zeros select the default period and an amplitude of 1.
float ElasticIn(float t) { return ElasticInWith(0, 0)(t); }
float ElasticOut(float t) { return ElasticOutWith(0, 0)(t); }
float ElasticInOut(float t) { return ElasticInOutWith(0, 0)(t); }
float BackIn(float t) { return BackInWith(BackOvershoot)(t); }
float BackOut(float t) { return BackOutWith(BackOvershoot)(t); }
float BackInOut(float t) { return BackInOutWith(BackOvershoot)(t); }
float BounceIn(float t) { return Out(BounceOut, t); }

float BounceOut(float t) { return Corvane::Framework::EasingUtility::EaseOutBounce(0, 1, t); }
float BounceInOut(float t) { return InOut(BounceIn, t); }

EasingFunction ElasticInWith(float amplitude, float period) {
  // Shifts time to run from -1 to 0, so the growing wave arrives at 1.
  return ElasticCurve(amplitude, period == 0 ? ElasticPeriod : period,
                      [](const Elastic& wave, float t) { return wave.Growing(t - 1); });
}
EasingFunction ElasticOutWith(float amplitude, float period) {
  // Starts at -1 + 1 = 0 and settles around 1 as the wave fades.
  return ElasticCurve(amplitude, period == 0 ? ElasticPeriod : period,
                      [](const Elastic& wave, float t) { return wave.Fading(t) + 1; });
}
EasingFunction ElasticInOutWith(float amplitude, float period) {
  return ElasticCurve(amplitude, period == 0 ? ElasticInOutPeriod : period, [](const Elastic& wave, float t) {
    float v = 2 * t - 1;
    // Both halves give 0.5 at v = 0: half of 1, and half of -1 plus 1.
    return v < 0 ? 0.5f * wave.Growing(v) : 0.5f * wave.Fading(v) + 1;
  });
}

EasingFunction BackInWith(float overshoot) {
  // Captures by value, since the closure outlives this call.
  return [=](float t) { return Back(t, overshoot); };
}
EasingFunction BackOutWith(float overshoot) {
  return [=](float t) { return Out([=](float v) { return Back(v, overshoot); }, t); };
}
EasingFunction BackInOutWith(float overshoot) {
  // InOut halves the dip, so the overshoot is widened to make up for it: 1.70158 becomes about
  // 2.595, whose dip of 0.2 is halved to the 0.1 of BackIn.
  return [wider = 1.525f * overshoot](float t) { return InOut([=](float v) { return Back(v, wider); }, t); };
}

EasingFunction GetFunction(std::string_view name) {
  // Names must match exactly, including case. A new curve can be found by name once it is entered
  // here; the keys are views of string literals, which live as long as the program.
  static const std::map<std::string_view, float (*)(float)> functions = {{"None", None},
                                                                         {"Linear", Linear},
                                                                         {"QuadIn", QuadIn},
                                                                         {"QuadOut", QuadOut},
                                                                         {"QuadInOut", QuadInOut},
                                                                         {"CubicIn", CubicIn},
                                                                         {"CubicOut", CubicOut},
                                                                         {"CubicInOut", CubicInOut},
                                                                         {"QuartIn", QuartIn},
                                                                         {"QuartOut", QuartOut},
                                                                         {"QuartInOut", QuartInOut},
                                                                         {"QuintIn", QuintIn},
                                                                         {"QuintOut", QuintOut},
                                                                         {"QuintInOut", QuintInOut},
                                                                         {"SineIn", SineIn},
                                                                         {"SineOut", SineOut},
                                                                         {"SineInOut", SineInOut},
                                                                         {"ExpoIn", ExpoIn},
                                                                         {"ExpoOut", ExpoOut},
                                                                         {"ExpoInOut", ExpoInOut},
                                                                         {"CircIn", CircIn},
                                                                         {"CircOut", CircOut},
                                                                         {"CircInOut", CircInOut},
                                                                         {"ElasticIn", ElasticIn},
                                                                         {"ElasticOut", ElasticOut},
                                                                         {"ElasticInOut", ElasticInOut},
                                                                         {"BackIn", BackIn},
                                                                         {"BackOut", BackOut},
                                                                         {"BackInOut", BackInOut},
                                                                         {"BounceIn", BounceIn},
                                                                         {"BounceOut", BounceOut},
                                                                         {"BounceInOut", BounceInOut}};
  if (auto found = functions.find(name); found != functions.end()) return found->second;
  LogUtility::LogError("Unsupported easing function name: " + std::string(name));
  // An unknown name gives an empty function, which must not be called; AbstractTween::SetEaseFunc
  // takes it as None.
  return {};
}

}  // namespace ScriptEngine::Easing
