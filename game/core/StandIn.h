#pragma once
#include <string_view>

#include "engine/files/LogNotice.h"

// Marks the place of something that is still to be built: StandIn("the list of old letters"). Whoever gets
// there reads "notice [stand-in] …" in the log, whatever its filter.
inline void StandIn(std::string_view what) { engine::Log::Notice(what, "stand-in"); }
