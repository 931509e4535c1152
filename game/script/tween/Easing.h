#pragma once
#include <functional>
#include <string_view>

#include "game/script/fwd.h"

namespace ScriptEngine {

// From the raw to the eased position of a tween, 0 at its start and 1 at its end.
using EasingFunction = std::function<float(float)>;

// The curves that scripts name. Those of hand-made animation, in EasingUtility, have formulas of their own: written by
// each other, the two would round otherwise, and the expo curves and ElasticInOut differ.
namespace Easing {

// None, with an error line, for a name without a curve. "None" is a curve: the same as "Linear".
EasingFunction GetFunction(std::string_view name);

float None(float t);
float Linear(float t);
float QuadIn(float t);
float QuadOut(float t);
float QuadInOut(float t);
float CubicIn(float t);
float CubicOut(float t);
float CubicInOut(float t);
float QuartIn(float t);
float QuartOut(float t);
float QuartInOut(float t);
float QuintIn(float t);
float QuintOut(float t);
float QuintInOut(float t);
float SineIn(float t);
float SineOut(float t);
float SineInOut(float t);
float ExpoIn(float t);
float ExpoOut(float t);
float ExpoInOut(float t);
float CircIn(float t);
float CircOut(float t);
float CircInOut(float t);
float ElasticIn(float t);
float ElasticOut(float t);
float ElasticInOut(float t);
float BackIn(float t);
float BackOut(float t);
float BackInOut(float t);
float BounceIn(float t);
float BounceOut(float t);
float BounceInOut(float t);

// A period of 0 stands for the usual one.
EasingFunction ElasticInWith(float amplitude, float period);
EasingFunction ElasticOutWith(float amplitude, float period);
EasingFunction ElasticInOutWith(float amplitude, float period);
EasingFunction BackInWith(float overshoot);
EasingFunction BackOutWith(float overshoot);
EasingFunction BackInOutWith(float overshoot);

}  // namespace Easing

}  // namespace ScriptEngine
