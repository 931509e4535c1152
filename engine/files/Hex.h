#pragma once
#include <string>
#include <string_view>

#include "engine/files/ParseError.h"

namespace engine {

inline constexpr std::string_view HexDigits = "0123456789abcdef", UpperHexDigits = "0123456789ABCDEF";

// Two digits for each byte.
inline std::string ToHex(std::string_view bytes, std::string_view digits = HexDigits) {
  std::string text;
  for (unsigned char byte : bytes) text += {digits[byte >> 4], digits[byte & 15]};
  return text;
}

// Takes small and capital digits. A last odd one is ignored; throws ParseError for what is none.
inline std::string FromHex(std::string_view text) {
  auto valueOf = [](char digit) {
    size_t value = HexDigits.find(digit >= 'A' && digit <= 'F' ? static_cast<char>(digit + 32) : digit);
    if (value == HexDigits.npos) throw ParseError("no hexadecimal digit");
    return value;
  };
  std::string bytes;
  for (size_t i = 0; i + 1 < text.size(); i += 2) {
    bytes += static_cast<char>(valueOf(text[i]) << 4 | valueOf(text[i + 1]));
  }
  return bytes;
}

}  // namespace engine
