#pragma once
#include <string>
#include <string_view>

namespace engine {

// One value of an address or a form: all but letters, digits and what is plain becomes %XX.
std::string UrlEncode(std::string_view text, std::string_view plain = "-._~");
// A "+" is a space. Throws ParseError for a "%" without two hexadecimal digits.
std::string UrlDecode(std::string_view text);

}  // namespace engine
