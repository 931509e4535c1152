#pragma once
#include <string>

#include "game/net/records/Common.h"
#include "game/net/records/Kinds.h"
#include "server/core/fwd.h"

namespace server {

// A line with its voice: her sheet has a cue for each text of these tables, which bears its name.
Rec<CommonVoiceResponse> VoiceOf(const Catalogue& catalogue, CharacterKind speaker, const std::string& text);

}  // namespace server
