/*
 * Lists the curves a camera move can follow; the CameraManager hands the name of the chosen one to
 * its tween.
 */
#pragma once
#include "engine/reflect/Enum.h"

namespace Corvane::EpisodeEngine {

// Each bears the name of its curve in ScriptEngine::Easing.
// clang-format off
enum class EaseType {
  // Apart from Linear, each curve comes as In, Out and InOut. A new entry must also go into
  // ENUM_NAMES below, since the curve is found by its name.
  Linear,
  QuadIn, QuadOut, QuadInOut, CubicIn, CubicOut, CubicInOut, QuartIn, QuartOut, QuartInOut,
  QuintIn, QuintOut, QuintInOut, SineIn, SineOut, SineInOut, ExpoIn, ExpoOut, ExpoInOut, CircIn, CircOut, CircInOut,
  ElasticIn, ElasticOut, ElasticInOut, BackIn, BackOut, BackInOut, BounceIn, BounceOut, BounceInOut
};
// clang-format on
ENUM_NAMES(EaseType, Linear, QuadIn, QuadOut, QuadInOut, CubicIn, CubicOut, CubicInOut, QuartIn, QuartOut, QuartInOut,
           QuintIn, QuintOut, QuintInOut, SineIn, SineOut, SineInOut, ExpoIn, ExpoOut, ExpoInOut, CircIn, CircOut,
           CircInOut, ElasticIn, ElasticOut, ElasticInOut, BackIn, BackOut, BackInOut, BounceIn, BounceOut, BounceInOut)

}  // namespace Corvane::EpisodeEngine
