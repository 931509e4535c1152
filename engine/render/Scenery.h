#pragma once
#include "engine/render/DrawList.h"

namespace engine::detail {

// Live cameras in the order in which they draw: those with a target first, then by depth.
std::vector<Camera*> CamerasInOrder();
View ViewOf(const Camera& camera);
View OverlayView();
// The canvases of CollectDrawList, without the cost of posing figures.
DrawList CollectCanvases(const View& view);

// All cameras, then the overlay canvases. False when nothing has changed, so that the last picture serves.
bool DrawFrame();
// For benchmarks: draws the last picture once more, with nothing done beside it. Only directly after `DrawFrame`.
void RepeatFrame();
void DrawCamera(Camera& camera);

}  // namespace engine::detail
