#pragma once
#include <vector>

#include "engine/math/Vectors.h"
#include "engine/object/Ref.h"

class BattlePuppet;
namespace engine {
class VirtualCamera;
}

// Keeps the direction of the shot and brings it to where it sees the units with their gauges between the bars: what
// they cover at the left, below, at the right and above, in units of the canvas.
void FrameUnits(engine::VirtualCamera& shot, const std::vector<engine::Ref<BattlePuppet>>& units, engine::Vec4 bars);
// The same for units alone, after the battle.
void FrameFigures(engine::VirtualCamera& shot, const std::vector<engine::Ref<BattlePuppet>>& units, engine::Vec4 bars);
// The first, or in a tall window the second, whose values below and above are shares of its height.
engine::Vec4 BarsInWindow(engine::Vec4 bars, engine::Vec4 tallBars);
