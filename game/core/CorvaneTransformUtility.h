#pragma once
#include "engine/math/Vectors.h"
#include "game/core/define/Ui.h"
#include "game/core/fwd.h"

// How the screen and its safe area lie to the layouts' size of 1138 × 640 units.
namespace Corvane::Framework::CorvaneTransformUtility {

inline constexpr float CorvaneWidth = ::Define::Ui::CorvaneWidth;
inline constexpr float CorvaneHeight = ::Define::Ui::CorvaneHeight;
inline constexpr float AspectRatioHeight = CorvaneHeight / CorvaneWidth;

float ScreenAspectRatioHeight();
// Relatively taller than the layouts.
bool IsPortrait();
bool IsPortraitSafeArea();

// Pixels. Very wide screens that report no inset get one on both sides.
engine::Rect SafeArea();
// Units in a pixel.
float CorvaneWidthRatio();
float CorvaneHeightRatio();
// The insets on the left and below, in units.
float SafeAreaSide();
float SafeAreaBottom();
// The size of a canvas whose safe area holds the layouts.
int CanvasReferenceResolutionX();
int CanvasReferenceResolutionY();

}  // namespace Corvane::Framework::CorvaneTransformUtility
