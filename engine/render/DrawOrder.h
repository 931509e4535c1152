#pragma once
#include "engine/render/DrawList.h"

namespace engine::detail {

// By layer and order, then far before near. Between two canvases of a layer all that is solid goes first, by turn and
// near before far; the depth that it leaves hides the sprites and particles behind it.
void SortForDrawing(const View& view, DrawList& list);

}  // namespace engine::detail
