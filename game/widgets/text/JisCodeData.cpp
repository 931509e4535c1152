/*
 * Builds the code list once from the words of the asset, unless the list is already filled.
 */
#include "game/widgets/text/JisCodeData.h"

#include <sstream>

#include "engine/files/Hex.h"

void JisCodeData::OnLoaded() {
  if (!CodeList.empty() || !_characters) return;
  std::istringstream characters(_characters->Text());
  for (std::string character; characters >> character;) CodeList += CodeOf(character) + ",";
}

std::string JisCodeData::CodeOf(std::string_view character) {
  std::string code;
  for (char byte : character) {
    // Continuation bytes look like 10xxxxxx; any other byte begins a code point. か with a
    // combining voicing mark gives "e3818b+e38299".
    bool isFirst = (byte & 0xC0) != 0x80;
    if (isFirst && !code.empty()) code += '+';
    code += engine::ToHex({&byte, 1});
  }
  return code;
}

REGISTER(JisCodeData);
