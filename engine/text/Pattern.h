#pragma once
#include <string>
#include <string_view>
#include <vector>

// Regular expressions for short texts: what a player typed, names. Scripts are scanned by hand.
// \s knows the wide space of Japanese, \w knows kana and kanji, $ is the very end. A pattern that is none throws
// std::invalid_argument.
namespace engine {

bool RegexMatch(std::string_view text, std::string_view pattern);
// The first match and what its groups caught; empty when there is none.
std::vector<std::string> RegexFind(std::string_view text, std::string_view pattern);
// Every match is replaced; the replacement is taken as it is.
std::string RegexReplace(std::string_view text, std::string_view pattern, std::string_view replacement);

}  // namespace engine
