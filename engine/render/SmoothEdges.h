#pragma once
#include "engine/render/RenderTexture.h"

namespace engine::detail {

// Takes the steps out of the edges in that part of the picture, in pixels. Leaves another viewport.
void SmoothEdges(RenderTexture& picture, Rect part);

}  // namespace engine::detail
