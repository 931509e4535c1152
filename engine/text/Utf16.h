#pragma once
#include <string>
#include <string_view>

// Texts are UTF-8; limits, counts and places in them are in 16-bit units, of which signs beyond U+FFFF take two.
// What is no UTF-8 counts as the replacement character U+FFFD, one for each wrong byte.
namespace engine {

int Utf16Length(std::string_view text);
// The first `count` units. Half a pair is dropped, here and in Utf16Sub.
std::string Utf16Cut(std::string_view text, int count);
std::string Utf16Sub(std::string_view text, int from, int count);
// 0 outside of the text.
char16_t Utf16At(std::string_view text, int index);
std::u16string ToUtf16(std::string_view text);
// Half a pair becomes U+FFFD.
std::string FromUtf16(std::u16string_view units);

namespace detail {

// The sign that begins at that place, which moves behind it.
char32_t NextSign(std::string_view text, size_t& place);
void AppendSign(std::string& text, char32_t sign);

}  // namespace detail
}  // namespace engine
