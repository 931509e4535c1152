/*
 * Turns bytes into Base64 text and back with OpenSSL's block functions, piece by piece. Encoding
 * breaks the finished text into lines if asked to; decoding first drops white space, then checks
 * length and padding itself before the library sees the digits.
 */
#include "engine/files/Base64.h"

#include <openssl/evp.h>

#include <algorithm>

#include "engine/files/ParseError.h"

namespace engine {

namespace {

// The library counts in int; whole groups keep the pieces independent.
constexpr size_t MostBytes = 3 << 24;
constexpr size_t MostDigits = MostBytes / 3 * 4;

unsigned char* Bytes(std::string& text) { return reinterpret_cast<unsigned char*>(text.data()); }
const unsigned char* Bytes(std::string_view text) { return reinterpret_cast<const unsigned char*>(text.data()); }

// Ten characters at length 4 give lines of 4, 4 and 2.
std::string BreakLines(const std::string& text, size_t length) {
  std::string lines;
  lines.reserve(text.size() + text.size() / length * 2);
  for (size_t i = 0; i < text.size(); i += length) {
    if (i > 0) lines += "\r\n";
    lines.append(text, i, length);
  }
  return lines;
}

std::string WithoutSpaces(std::string_view text) {
  std::string digits(text.size(), '\0');
  char* end = digits.data();
  for (char c : text) {
    *end = c;
    // A white space character does not move the end on, so the next character overwrites it.
    end += c != '\n' && c != '\r' && c != '\t' && c != ' ';
  }
  digits.resize(end - digits.data());
  return digits;
}

}  // namespace

std::string Base64Encode(std::string_view bytes, int lineLength) {
  // Each begun group of 3 bytes takes 4 digits: 4 bytes need 8, and 1 more for the zero.
  std::string text((bytes.size() + 2) / 3 * 4 + 1, '\0');  // the library adds a zero
  size_t size = 0;
  for (size_t i = 0; i < bytes.size(); i += MostBytes) {
    std::string_view piece = bytes.substr(i, MostBytes);
    size += EVP_EncodeBlock(Bytes(text) + size, Bytes(piece), static_cast<int>(piece.size()));
  }
  text.resize(size);
  return lineLength > 0 ? BreakLines(text, lineLength) : text;
}

std::string Base64Decode(std::string_view text) {
  std::string digits = WithoutSpaces(text);
  // The library takes "=" for a digit and strips "-" at the ends.
  size_t padding = digits.size() - (digits.find_last_not_of('=') + 1);
  // Nothing but the last one or two digits may be "=".
  bool isWrong = digits.size() % 4 != 0 || padding > 2 || digits.find('=') < digits.size() - padding;
  std::string bytes(digits.size() / 4 * 3, '\0');
  for (size_t i = 0; i < digits.size() && !isWrong; i += MostDigits) {
    int size = static_cast<int>(std::min(digits.size() - i, MostDigits));
    isWrong = EVP_DecodeBlock(Bytes(bytes) + i / 4 * 3, Bytes(digits) + i, size) != size / 4 * 3;
  }
  if (isWrong) throw ParseError("no Base64 text");
  // The library decodes padding to zero bytes: "QQ==" gives 3 bytes, of which 2 go here.
  bytes.resize(bytes.size() - padding);
  return bytes;
}

}  // namespace engine
