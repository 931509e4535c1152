#include "engine/files/Url.h"

#include <charconv>

#include "engine/files/ParseError.h"

namespace engine {

std::string UrlEncode(std::string_view text) {
  constexpr char Digits[] = "0123456789ABCDEF";
  constexpr std::string_view Plain = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-._~";
  std::string url;
  for (unsigned char byte : text) {
    if (Plain.find(byte) != Plain.npos) {
      url += static_cast<char>(byte);
    } else {
      url += {'%', Digits[byte >> 4], Digits[byte & 15]};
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
    std::string_view digits = text.substr(i + 1, 2);
    auto end = std::from_chars(digits.data(), digits.data() + digits.size(), byte, 16).ptr;
    if (digits.size() != 2 || end != digits.data() + 2) throw ParseError("a wrong % in an address");
    plain += static_cast<char>(byte);
    i += 2;
  }
  return plain;
}

}  // namespace engine
