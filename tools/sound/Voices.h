#pragma once
#include <span>
#include <vector>

#include "tools/sound/Tune.h"

namespace content {

// What somebody says in one breath, as loud as its notes.
std::vector<float> Speak(std::span<const Note> phrase);

}  // namespace content
