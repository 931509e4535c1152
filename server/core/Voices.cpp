/*
 * Builds the voice record of a character's line, with a sheet named after her row and the text
 * given twice.
 */
#include "server/core/Voices.h"

#include "server/core/Catalogue.h"
#include "server/core/tables/CharacterRow.h"

namespace server {

Rec<CommonVoiceResponse> VoiceOf(const Catalogue& catalogue, CharacterKind speaker, const std::string& text) {
  return Rec<CommonVoiceResponse>::New({"voice_" + catalogue.Get<CharacterRow>(speaker).UnifiedName, text, text});
}

}  // namespace server
