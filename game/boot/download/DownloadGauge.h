#pragma once
#include "engine/stream/Stream.h"
#include "game/widgets/fwd.h"

namespace DownloadGauge {

// Shows the gauge empty and moves it with the number of finished downloads until it is full.
void Follow(SimpleGauge& gauge, const engine::Stream<int>& finished, int total);
// "100%" without a total.
std::string Percentage(int finished, int total);

}  // namespace DownloadGauge
