/*
 * Declares the screen's width and height as floating-point numbers for layout arithmetic.
 */
#pragma once
#include "game/core/fwd.h"

// Pixels.
namespace Corvane::Framework::ScreenUtility {

float Width();
float Height();

}  // namespace Corvane::Framework::ScreenUtility
