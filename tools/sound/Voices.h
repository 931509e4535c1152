#pragma once
#include <vector>

#include "tools/sound/Tune.h"

namespace content {

// One syllable of somebody's voice, as Play gives the notes of the instruments.
std::vector<float> Speak(const Note& note);

}  // namespace content
