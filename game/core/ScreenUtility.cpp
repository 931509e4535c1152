/*
 * Passes on the engine's screen size, converted to float so that callers' divisions keep their
 * fractions.
 */
#include "game/core/ScreenUtility.h"

#include "engine/render/Screen.h"

namespace Corvane::Framework::ScreenUtility {

float Width() { return static_cast<float>(engine::Screen::Width()); }
float Height() { return static_cast<float>(engine::Screen::Height()); }

}  // namespace Corvane::Framework::ScreenUtility
