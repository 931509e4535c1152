#pragma once
#include <string>
#include <string_view>

// Scripts are scanned sign by sign.
namespace ScriptEngine::Signs {

std::u32string Decode(std::string_view text);
std::string Encode(std::u32string_view signs);

// The wide blank too.
bool IsSpace(char32_t sign);
// Letters and digits, kana and kanji among them, and "_".
bool IsWord(char32_t sign);
std::u32string_view Trim(std::u32string_view signs);
// Of the letters A to Z.
bool AreEqualIgnoringCase(std::string_view a, std::string_view b);

}  // namespace ScriptEngine::Signs
