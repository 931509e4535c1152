/*
 * Makes the voice of a line from its speaker and text. The cue is named after the speaker's
 * UnifiedName and the length of the text, and the cue sheet has the same name.
 */
#include "server/home/Voices.h"

#include "engine/text/Utf16.h"
#include "server/core/Catalogue.h"
#include "server/core/tables/CharacterRow.h"

namespace server {

Rec<CommonVoiceResponse> VoiceOf(const Catalogue& catalogue, CharacterKind speaker, const std::string& text) {
  constexpr int longestShort = 13, longestMiddle = 18;  // letters
  int letters = engine::Utf16Length(text);
  // Both limits belong to the shorter class: 13 letters are short, 14 to 18 middle, 19 long.
  const char* length = letters <= longestShort ? "short" : letters <= longestMiddle ? "middle" : "long";
  std::string cue = "voice_" + catalogue.Get<CharacterRow>(speaker).UnifiedName + "_" + length;
  return Rec<CommonVoiceResponse>::New({cue, cue, text});
}

}  // namespace server
