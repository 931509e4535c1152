#pragma once
#include <string>

#include "server/core/fwd.h"

namespace server {

// Whether a name or message that a player has typed may be kept: at most that many 16-bit units, as the client's
// fields count, no sign of two units, no control character but a line break, and none of the forbidden words.
bool IsFitText(const Catalogue& catalogue, const std::string& text, int mostUnits);

}  // namespace server
