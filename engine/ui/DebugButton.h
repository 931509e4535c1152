#pragma once
#include <string>

#include "engine/math/Color.h"
#include "engine/math/Vectors.h"

namespace engine {

// For developers: a button above all canvases in this frame only, so call it each frame. The rectangle counts pixels
// from the top left. True in the frame in which it was clicked; a button is known by its turn among a frame's calls.
bool DebugButton(Rect rect, const std::string& label, bool isEnabled = true, Color color = {0.8f, 0.78f, 0.9f});

}  // namespace engine
