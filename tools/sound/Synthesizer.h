#pragma once
#include <vector>

#include "tools/sound/Instruments.h"

namespace content {

// Pairs (left, right) from −1 to 1. A loop repeats from there on, in seconds: what still rings at its end sounds on
// over what follows, so that nobody hears the seam, yet not over the first beginning. All else is as long as it sounds.
double LoopStartOf(const Tune& tune);
std::vector<float> Render(const Tune& tune);
// What is always heard, then each layer, all of one length. Together they are what Render gives.
std::vector<std::vector<float>> RenderLayers(const Tune& tune);

}  // namespace content
