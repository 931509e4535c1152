#pragma once
#include <string>

#include "game/net/records/Common.h"
#include "game/net/records/Kinds.h"
#include "server/core/fwd.h"

namespace server {

// A line with its voice: a little tune at her pitch, about as long as the line takes to read.
Rec<CommonVoiceResponse> VoiceOf(const Catalogue& catalogue, CharacterKind speaker, const std::string& text);

}  // namespace server
