/*
 * Declares a family of easing curves with one common signature, so that code can hold any of them
 * as a plain function pointer. A caller either names a curve directly or turns an EasingKind into
 * one with GetEasingFunc. The enum, its list of names and the function table behind GetEasingFunc
 * describe the same set and have to change together.
 */
#pragma once
#include "engine/reflect/Enum.h"
#include "game/core/fwd.h"

// The curves of hand-made animation.
namespace Corvane::Framework::EasingUtility {

// The numbers count up from 0 and serve as indexes into the table of GetEasingFunc. A kind put in
// the middle shifts all later ones, so the table needs its function at the same place.
enum class EasingKind {
  Linear,
  Clerp,
  Spring,
  EaseInQuad,
  EaseOutQuad,
  EaseInOutQuad,
  EaseInCubic,
  EaseOutCubic,
  EaseInOutCubic,
  EaseInQuart,
  EaseOutQuart,
  EaseInOutQuart,
  EaseInQuint,
  EaseOutQuint,
  EaseInOutQuint,
  EaseInSine,
  EaseOutSine,
  EaseInOutSine,
  EaseInExpo,
  EaseOutExpo,
  EaseInOutExpo,
  EaseInCirc,
  EaseOutCirc,
  EaseInOutCirc,
  EaseInBounce,
  EaseOutBounce,
  EaseInOutBounce,
  EaseInBack,
  EaseOutBack,
  EaseInOutBack,
  EaseInElastic,
  EaseOutElastic,
  EaseInOutElastic
};
// Lets engine::NameOf and engine::EnumValues work on the kinds; the tests compare the count of
// values with their own table.
ENUM_NAMES(EasingKind, Linear, Clerp, Spring, EaseInQuad, EaseOutQuad, EaseInOutQuad, EaseInCubic, EaseOutCubic,
           EaseInOutCubic, EaseInQuart, EaseOutQuart, EaseInOutQuart, EaseInQuint, EaseOutQuint, EaseInOutQuint,
           EaseInSine, EaseOutSine, EaseInOutSine, EaseInExpo, EaseOutExpo, EaseInOutExpo, EaseInCirc, EaseOutCirc,
           EaseInOutCirc, EaseInBounce, EaseOutBounce, EaseInOutBounce, EaseInBack, EaseOutBack, EaseInOutBack,
           EaseInElastic, EaseOutElastic, EaseInOutElastic)

// `value` is the progress: 0 gives the start, 1 the end. Only Linear and Spring keep it in that range; the expo curves
// miss the ends by a thousandth.
using EasingFunction = float (*)(float start, float end, float value);

// Linear for what is no kind.
EasingFunction GetEasingFunc(EasingKind easingkind);

float Linear(float start, float end, float value);
// Degrees on a circle, the short way round.
float Clerp(float start, float end, float value);
// Swings past the end before it settles: from 2 to 12 it stands at about 12.22 when value is 0.7.
float Spring(float start, float end, float value);
// For the power curves, a higher power means a gentler start: at 0.2, quad has done 0.04 of the
// way and cubic 0.008.
float EaseInQuad(float start, float end, float value);
float EaseOutQuad(float start, float end, float value);
float EaseInOutQuad(float start, float end, float value);
float EaseInCubic(float start, float end, float value);
float EaseOutCubic(float start, float end, float value);
float EaseInOutCubic(float start, float end, float value);
float EaseInQuart(float start, float end, float value);
float EaseOutQuart(float start, float end, float value);
float EaseInOutQuart(float start, float end, float value);
float EaseInQuint(float start, float end, float value);
float EaseOutQuint(float start, float end, float value);
float EaseInOutQuint(float start, float end, float value);
float EaseInSine(float start, float end, float value);
float EaseOutSine(float start, float end, float value);
float EaseInOutSine(float start, float end, float value);
float EaseInExpo(float start, float end, float value);
float EaseOutExpo(float start, float end, float value);
float EaseInOutExpo(float start, float end, float value);
// Not a number where the circle has no point.
float EaseInCirc(float start, float end, float value);
// Has a point for values from 0 to 2, EaseInCirc from -1 to 1 and EaseInOutCirc from -0.5 to 1.5.
float EaseOutCirc(float start, float end, float value);
float EaseInOutCirc(float start, float end, float value);
float EaseInBounce(float start, float end, float value);
// Touches the end at 1 / 2.75, 2 / 2.75 and 2.5 / 2.75 and drops back each time without passing
// it.
float EaseOutBounce(float start, float end, float value);
float EaseInOutBounce(float start, float end, float value);
// The back curves leave the range between start and end even for values from 0 to 1, so the target
// must bear that.
float EaseInBack(float start, float end, float value);
float EaseOutBack(float start, float end, float value);
float EaseInOutBack(float start, float end, float value);
// The elastic curves also swing outside of the range, but return the exact start and end at 0 and
// 1.
float EaseInElastic(float start, float end, float value);
float EaseOutElastic(float start, float end, float value);
float EaseInOutElastic(float start, float end, float value);

}  // namespace Corvane::Framework::EasingUtility
