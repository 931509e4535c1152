/*
 * Writes text as %XX codes for addresses and forms, and reads such codes back, byte by byte.
 */
#include "engine/files/Url.h"

#include <charconv>

#include "engine/files/Hex.h"

namespace engine {

std::string UrlEncode(std::string_view text, std::string_view plain) {
  constexpr std::string_view always = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";
  std::string url;
  // Each byte is coded alone, so a UTF-8 "é" becomes "%C3%A9".
  for (char sign : text) {
    if (always.find(sign) != always.npos || plain.find(sign) != plain.npos) {
      url += sign;
    } else {
      url += '%' + ToHex({&sign, 1}, UpperHexDigits);
    }
  }
  return url;
}

std::string UrlDecode(std::string_view text) {
  std::string plain;
  for (size_t i = 0; i < text.size(); i++) {
    if (text[i] != '%') {
      plain += text[i] == '+' ? ' ' : text[i];
      continue;
    }
    unsigned char byte = 0;
    // Shorter than two at the end of the text, which the size check below catches.
    std::string_view digits = text.substr(i + 1, 2);
    auto end = std::from_chars(digits.data(), digits.data() + digits.size(), byte, 16).ptr;
    if (digits.size() != 2 || end != digits.data() + 2) throw ParseError("a wrong % in an address");
    plain += static_cast<char>(byte);
    // Skips the two digits; the loop itself steps over the "%".
    i += 2;
  }
  return plain;
}

}  // namespace engine
