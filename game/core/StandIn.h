#pragma once
#include <string_view>

#include "engine/files/LogNotice.h"

// Marks the place of something that is still to be built: StandIn("the popup of jewels to be repaid"). Whoever gets
// there reads "notice [stand-in] …" in the log, whatever its filter.
inline void StandIn(std::string_view what) { engine::Log::Notice(what, "stand-in"); }
