/*
 * Converts text to one code per sign and back, and tells spaces and word signs from the rest. The
 * parser scans the decoded form, so that a sign of several bytes is never cut. Both kinds of sign
 * are looked up by IsIn in tables of ranges.
 */
#include "game/script/Signs.h"

#include <algorithm>

#include "engine/text/Utf16.h"

namespace ScriptEngine::Signs {
namespace {

struct SignRange {
  char32_t First, Last;
};

// Must stay in ascending order, as IsIn decides at the first range that does not end before the
// sign: 0x21 passes the first two, stops at 0x85 and is no space.
constexpr SignRange SpaceRanges[] = {{0x09, 0x0d},     {0x20, 0x20},     {0x85, 0x85},     {0xa0, 0xa0},
                                     {0x1680, 0x1680}, {0x2000, 0x200a}, {0x2028, 0x2029}, {0x202f, 0x202f},
                                     {0x205f, 0x205f}, {0x3000, 0x3000}};

// Sorted as well. The gaps at 0xd7 and 0xf7 leave out the signs × and ÷.
constexpr SignRange WordRanges[] = {
    {'0', '9'},       {'A', 'Z'},       {'_', '_'},       {'a', 'z'},                          //
    {0xc0, 0xd6},     {0xd8, 0xf6},     {0xf8, 0x167f},   {0x1e00, 0x1fff},                    // other alphabets
    {0x3005, 0x3006}, {0x3041, 0x309a}, {0x309d, 0x309f}, {0x30a1, 0x30fa}, {0x30fc, 0x30ff},  // 々, kana
    {0x3400, 0x4dbf}, {0x4e00, 0x9fff}, {0xac00, 0xd7a3}, {0xf900, 0xfaff},                    // kanji, hangul
    {0xff10, 0xff19}, {0xff21, 0xff3a}, {0xff3f, 0xff3f}, {0xff41, 0xff5a}, {0xff66, 0xff9f},  // wide and narrow forms
};

template <size_t N>
bool IsIn(const SignRange (&ranges)[N], char32_t sign) {
  for (const SignRange& range : ranges) {
    if (sign <= range.Last) return sign >= range.First;
  }
  return false;
}

char Lower(char letter) { return letter >= 'A' && letter <= 'Z' ? static_cast<char>(letter - 'A' + 'a') : letter; }

}  // namespace

std::u32string Decode(std::string_view text) {
  std::u32string signs;
  // NextSign moves place onward, which is what ends the loop.
  for (size_t place = 0; place < text.size();) signs += engine::detail::NextSign(text, place);
  return signs;
}

std::string Encode(std::u32string_view signs) {
  std::string text;
  for (char32_t sign : signs) engine::detail::AppendSign(text, sign);
  return text;
}

bool IsSpace(char32_t sign) { return IsIn(SpaceRanges, sign); }

bool IsWord(char32_t sign) { return IsIn(WordRanges, sign); }

std::u32string_view Trim(std::u32string_view signs) {
  while (!signs.empty() && IsSpace(signs.front())) signs.remove_prefix(1);
  while (!signs.empty() && IsSpace(signs.back())) signs.remove_suffix(1);
  return signs;
}

bool AreEqualIgnoringCase(std::string_view a, std::string_view b) {
  // The sizes are compared first because std::equal reads as many characters of b as a has.
  return a.size() == b.size() &&
         std::equal(a.begin(), a.end(), b.begin(), [](char x, char y) { return Lower(x) == Lower(y); });
}

}  // namespace ScriptEngine::Signs
