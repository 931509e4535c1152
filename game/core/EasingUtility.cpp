/*
 * Computes the easing curves and picks one by its kind. Most scale a unit curve by the distance
 * from start to end, so a falling range works like a rising one. The curves are pure functions
 * without state. An "in" curve starts gently, its "out" partner is the same curve turned round,
 * and an "in-out" curve joins two halves at value 0.5.
 */
#include "game/core/EasingUtility.h"

#include <cmath>
#include <iterator>

#include "engine/math/Numbers.h"
#include "engine/math/Vectors.h"

namespace Corvane::Framework::EasingUtility {

namespace {

using engine::Pi;

// Decides how far the back curves swing out: EaseInBack stays behind its start until value passes
// 1.70158 / 2.70158, about 0.63.
constexpr float BackOvershoot = 1.70158f;
constexpr float BackInOutOvershoot = BackOvershoot * 1.525f;
constexpr float ElasticPeriod = 0.3f;
// A quarter period makes the wave -1 at 0, which is what lets the elastic curves begin or end on
// their marks.
constexpr float ElasticShift = ElasticPeriod / 4;

float PowerOfTwo(float exponent) { return std::pow(2.0f, exponent); }
float ElasticWave(float value) { return std::sin((value - ElasticShift) * (2 * Pi) / ElasticPeriod); }

// Four arcs, each lower than the one before, on the way from 0 to 1.
float Bounce(float value) {
  // A parabola with its lowest point at middle / 2.75. As 7.5625 is 2.75 squared, neighbouring
  // arcs meet at 1: at 2 / 2.75 the second gives 0.25 + 0.75 and the third 0.0625 + 0.9375.
  auto arc = [value](float middle, float height) {
    float x = value - middle / 2.75f;
    return 7.5625f * x * x + height;
  };
  if (value < 1 / 2.75f) return arc(0, 0);
  if (value < 2 / 2.75f) return arc(1.5f, 0.75f);
  if (value < 2.5 / 2.75) return arc(2.25f, 0.9375f);
  return arc(2.625f, 0.984375f);
}

}  // namespace

EasingFunction GetEasingFunc(EasingKind easingkind) {
  // Indexed by the number of the kind, so the order must be that of EasingKind.
  static constexpr EasingFunction functions[] = {
      Linear,         Clerp,          Spring,        EaseInQuad,     EaseOutQuad,     EaseInOutQuad,   EaseInCubic,
      EaseOutCubic,   EaseInOutCubic, EaseInQuart,   EaseOutQuart,   EaseInOutQuart,  EaseInQuint,     EaseOutQuint,
      EaseInOutQuint, EaseInSine,     EaseOutSine,   EaseInOutSine,  EaseInExpo,      EaseOutExpo,     EaseInOutExpo,
      EaseInCirc,     EaseOutCirc,    EaseInOutCirc, EaseInBounce,   EaseOutBounce,   EaseInOutBounce, EaseInBack,
      EaseOutBack,    EaseInOutBack,  EaseInElastic, EaseOutElastic, EaseInOutElastic};
  // A negative kind turns into a huge index and fails the same check as one that is too large.
  auto index = static_cast<size_t>(easingkind);
  return index < std::size(functions) ? functions[index] : Linear;
}

float Linear(float start, float end, float value) { return start + (end - start) * engine::Clamp(value, 0, 1); }

// Expects both angles within one turn. From 350 to 10 the distance is -340, so it adds 20 × value
// instead and ends at 370; the result is not brought back below 360.
float Clerp(float start, float end, float value) {
  float distance = end - start;
  if (distance < -180) return start + (360 - start + end) * value;
  if (distance > 180) return start - (360 - end + start) * value;
  return start + distance * value;
}

float Spring(float start, float end, float value) {
  // Without the clamp, a value above 1 would give std::pow a negative base and the result would be
  // no number.
  float x = engine::Clamp(value, 0, 1);
  float swing = std::sin(x * Pi * (0.2f + 2.5f * x * x * x)) * std::pow(1 - x, 2.2f) + x;
  return start + (end - start) * (swing * (1 + 1.2f * (1 - x)));
}

float EaseInQuad(float start, float end, float value) { return start + (end - start) * value * value; }

// value * (value - 2) runs from 0 to -1, hence the minus.
float EaseOutQuad(float start, float end, float value) { return start - (end - start) * value * (value - 2); }

float EaseInOutQuad(float start, float end, float value) {
  float half = (end - start) / 2;
  float x = value * 2;
  // With value 0.7, x is 1.4 and the bracket -1.64, so the way from 2 to 12 stands at 2 + 5 × 1.64
  // = 10.2.
  return x < 1 ? start + half * x * x : start - half * ((x - 1) * (x - 3) - 1);
}

float EaseInCubic(float start, float end, float value) { return start + (end - start) * value * value * value; }

float EaseOutCubic(float start, float end, float value) {
  float x = value - 1;
  return start + (end - start) * (x * x * x + 1);
}

float EaseInOutCubic(float start, float end, float value) {
  float half = (end - start) / 2;
  float x = value * 2;
  if (x < 1) return start + half * x * x * x;
  // Now x runs from -1 to 0, so the bracket below goes from 1 to 2 and takes over where the first
  // half stopped.
  x -= 2;
  return start + half * (x * x * x + 2);
}

float EaseInQuart(float start, float end, float value) { return start + (end - start) * value * value * value * value; }

float EaseOutQuart(float start, float end, float value) {
  float x = value - 1;
  // An even power loses the sign of x, so this subtracts where the cubic and quintic curves add.
  return start - (end - start) * (x * x * x * x - 1);
}

float EaseInOutQuart(float start, float end, float value) {
  float half = (end - start) / 2;
  float x = value * 2;
  if (x < 1) return start + half * x * x * x * x;
  x -= 2;
  return start - half * (x * x * x * x - 2);
}

float EaseInQuint(float start, float end, float value) {
  return start + (end - start) * value * value * value * value * value;
}

float EaseOutQuint(float start, float end, float value) {
  float x = value - 1;
  return start + (end - start) * (x * x * x * x * x + 1);
}

float EaseInOutQuint(float start, float end, float value) {
  float half = (end - start) / 2;
  float x = value * 2;
  if (x < 1) return start + half * x * x * x * x * x;
  x -= 2;
  return start + half * (x * x * x * x * x + 2);
}

float EaseInSine(float start, float end, float value) {
  float distance = end - start;
  return start + distance - distance * std::cos(value * (Pi / 2));
}

float EaseOutSine(float start, float end, float value) { return start + (end - start) * std::sin(value * (Pi / 2)); }

float EaseInOutSine(float start, float end, float value) {
  // The cosine falls from 1 to -1, so the bracket goes from 0 to -2 and half the distance is
  // enough.
  return start - (end - start) / 2 * (std::cos(Pi * value) - 1);
}

// At 0 the power is 1 / 1024, not 0, so the curve begins a little way off its start.
float EaseInExpo(float start, float end, float value) { return start + (end - start) * PowerOfTwo(10 * (value - 1)); }

float EaseOutExpo(float start, float end, float value) { return start + (end - start) * (1 - PowerOfTwo(-10 * value)); }

float EaseInOutExpo(float start, float end, float value) {
  float half = (end - start) / 2;
  float x = value * 2;
  // The halves meet: at x = 1 both powers are 1, and both sides give start + half.
  return x < 1 ? start + half * PowerOfTwo(10 * (x - 1)) : start + half * (2 - PowerOfTwo(-10 * (x - 1)));
}

float EaseInCirc(float start, float end, float value) {
  // A value beyond -1 or 1 makes the root's argument negative.
  return start - (end - start) * (std::sqrt(1 - value * value) - 1);
}

float EaseOutCirc(float start, float end, float value) {
  float x = value - 1;
  return start + (end - start) * std::sqrt(1 - x * x);
}

float EaseInOutCirc(float start, float end, float value) {
  float half = (end - start) / 2;
  float x = value * 2;
  if (x < 1) return start - half * (std::sqrt(1 - x * x) - 1);
  x -= 2;
  return start + half * (std::sqrt(1 - x * x) + 1);
}

float EaseInBounce(float start, float end, float value) {
  float distance = end - start;
  // The falling bounce played backwards: value 0.2 takes Bounce(0.8) = 0.94, which leaves 0.06 of
  // the way.
  return start + distance - Bounce(1 - value) * distance;
}

float EaseOutBounce(float start, float end, float value) { return start + (end - start) * Bounce(value); }

float EaseInOutBounce(float start, float end, float value) {
  float distance = end - start;
  // The first half is EaseInBounce at double speed and half size, the second EaseOutBounce
  // likewise.
  if (value < 0.5f) return start + (distance - Bounce(1 - value * 2) * distance) * 0.5f;
  return start + distance / 2 + Bounce(value * 2 - 1) * distance * 0.5f;
}

float EaseInBack(float start, float end, float value) {
  return start + (end - start) * value * value * ((BackOvershoot + 1) * value - BackOvershoot);
}

float EaseOutBack(float start, float end, float value) {
  // x is negative up to the end, and the bracket turns positive once x passes about -0.63; from
  // there the curve lies beyond its end and sinks back to it.
  float x = value - 1;
  return start + (end - start) * (x * x * ((BackOvershoot + 1) * x + BackOvershoot) + 1);
}

float EaseInOutBack(float start, float end, float value) {
  float half = (end - start) / 2;
  float x = value * 2;
  // Uses the larger overshoot, since each half covers only half of the distance.
  if (x < 1) return start + half * x * x * ((BackInOutOvershoot + 1) * x - BackInOutOvershoot);
  x -= 2;
  return start + half * (x * x * ((BackInOutOvershoot + 1) * x + BackInOutOvershoot) + 2);
}

float EaseInElastic(float start, float end, float value) {
  float distance = end - start;
  // The formula would give about a two-thousandth of the distance off the start here, so the end
  // points are returned directly.
  if (value == 0) return start;
  if (value == 1) return start + distance;
  return start - distance * PowerOfTwo(10 * (value - 1)) * ElasticWave(value - 1);
}

float EaseOutElastic(float start, float end, float value) {
  float distance = end - start;
  if (value == 0) return start;
  if (value == 1) return start + distance;
  // At 0.2 the power is 0.25 and the wave 0.5, so the curve is an eighth of the distance past its
  // end.
  return start + distance + distance * PowerOfTwo(-10 * value) * ElasticWave(value);
}

float EaseInOutElastic(float start, float end, float value) {
  float distance = end - start;
  if (value == 0) return start;
  if (value * 2 == 2) return start + distance;
  // x runs from -1 to 1 with the middle at 0, where the wave is -1 and both branches give half of
  // the distance.
  float x = value * 2 - 1;
  if (x < 0) return start - 0.5f * distance * PowerOfTwo(10 * x) * ElasticWave(x);
  return start + distance + 0.5f * distance * PowerOfTwo(-10 * x) * ElasticWave(x);
}

}  // namespace Corvane::Framework::EasingUtility
