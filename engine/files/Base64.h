#pragma once
#include <string>
#include <string_view>

namespace engine {

// The standard alphabet with "=" at the end. With a line length CR LF stands between lines, none behind the last.
std::string Base64Encode(std::string_view bytes, int lineLength = 0);
// Skips white space; throws ParseError for everything else that is no Base64.
std::string Base64Decode(std::string_view text);

}  // namespace engine
