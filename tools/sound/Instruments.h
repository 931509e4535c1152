#pragma once
#include <vector>

#include "tools/sound/Tune.h"

namespace content {

constexpr int SoundRate = 32000;

// One note by itself, as loud as the instrument is and without echoes.
std::vector<float> Play(const Note& note);

}  // namespace content
