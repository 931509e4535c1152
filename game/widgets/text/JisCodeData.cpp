#include "game/widgets/text/JisCodeData.h"

#include <sstream>

void JisCodeData::OnLoaded() {
  if (!CodeList.empty() || !_characters) return;
  std::istringstream characters(_characters->Text());
  for (std::string character; characters >> character;) CodeList += CodeOf(character) + ",";
}

std::string JisCodeData::CodeOf(std::string_view character) {
  static constexpr const char* digits = "0123456789abcdef";
  std::string code;
  for (unsigned char byte : character) {
    bool isFirst = (byte & 0xC0) != 0x80;
    if (isFirst && !code.empty()) code += '+';
    code += digits[byte >> 4];
    code += digits[byte & 15];
  }
  return code;
}

REGISTER(JisCodeData);
