#pragma once
#include <string_view>

#include "tools/sound/Readings.h"
#include "tools/sound/Tune.h"

namespace content {

// How somebody says a line, quickly and clearly, with the melody of a question, a cry or a yawn.
Tune SayLine(Instrument speaker, std::string_view text, const Readings& readings);

}  // namespace content
