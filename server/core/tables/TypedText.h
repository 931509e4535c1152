#pragma once
#include <string>

#include "server/core/fwd.h"

namespace server {

// Whether a name or message that a player has typed may be kept: at most that many 16-bit units, as the client's
// fields count, only line breaks and the characters that those take, and none of the forbidden words.
bool IsFitText(const Catalogue& catalogue, const std::string& text, int mostUnits);
// The same of one line that is more than blanks.
bool IsFitName(const Catalogue& catalogue, const std::string& text, int mostUnits);
// What a player means by a typed code or id: full-width letters count as plain ones, blanks at the ends not at all.
std::string CodeIn(const std::string& text);

}  // namespace server
