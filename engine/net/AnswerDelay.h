#pragma once
#include <functional>

#include "engine/net/WebRequest.h"

namespace engine {

// For tests, until the app ends: the answer to each POST stays away for as many seconds of unscaled game time as the
// function says then, from its headers if it likes. None: all come as soon as they are there.
void SetAnswerDelay(std::function<float(const WebHeaders&)> nextDelay);

}  // namespace engine
