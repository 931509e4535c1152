#pragma once
#include <string_view>

#include "tools/sound/Readings.h"
#include "tools/sound/Tune.h"

namespace content {

// How a girl says the beginning of a line, as far as one listens before one has read the rest: its first clauses,
// quickly and clearly, with the melody of a question, a cry or a yawn.
Tune SayLine(Instrument speaker, std::string_view text, const Readings& readings);

}  // namespace content
