#pragma once
#include <string>

#include "server/core/fwd.h"

// What the player is told after this action, whichever it is.
namespace server {

// A popup: something has opened.
void AnnounceUnlock(Call& call, const std::string& message, const std::string& transitionCode = "");
// A new character, or a bond or dress episode.
void AnnounceEpisode(Call& call, CommonEpisodeReleaseResponse release);

}  // namespace server
