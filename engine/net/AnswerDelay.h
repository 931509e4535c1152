#pragma once
#include <functional>

namespace engine {

// For tests, until the app ends: the answer to each POST stays away for as many seconds of unscaled game time as the
// function says then. None: all come as soon as they are there.
void SetAnswerDelay(std::function<float()> nextDelay);

}  // namespace engine
