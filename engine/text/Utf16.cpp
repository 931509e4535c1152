/*
 * Converts between UTF-8 and 16-bit units and measures or cuts UTF-8 by such units. The functions
 * that read UTF-8 walk it with NextSign, which steps over a whole sign or a single wrong byte, so
 * that lengths, cuts and conversions agree on broken text too.
 */
#include "engine/text/Utf16.h"

#include <algorithm>
#include <cstdint>

namespace engine {

namespace {

constexpr char32_t Replacement = 0xFFFD;

int Units(char32_t sign) { return sign > 0xFFFF ? 2 : 1; }
bool IsFirstHalf(char32_t unit) { return unit >= 0xD800 && unit < 0xDC00; }
bool IsSecondHalf(char32_t unit) { return unit >= 0xDC00 && unit < 0xE000; }
char16_t UnitOf(char32_t sign, int index) {
  if (sign <= 0xFFFF) return static_cast<char16_t>(sign);
  // 0xD7C0 is 0xD800 less the 0x40 that 0x10000 >> 10 gives. U+1F600 becomes 0xD83D and 0xDE00.
  return static_cast<char16_t>(index == 0 ? 0xD7C0 + (sign >> 10) : 0xDC00 + (sign & 0x3FF));
}

}  // namespace

char32_t detail::NextSign(std::string_view text, size_t& place) {
  // Behind the end it reads 0, which is no continuation byte, so a sequence cut short fails the
  // check below.
  auto byte = [&](size_t i) { return i < text.size() ? static_cast<unsigned char>(text[i]) : 0u; };
  char32_t first = byte(place++);
  if (first < 0x80) return first;
  size_t more = first >= 0xF0 ? 3 : first >= 0xE0 ? 2 : 1;
  // The lead byte keeps 5, 4 or 3 bits for one, two or three bytes more.
  char32_t sign = first & (0x3F >> more);
  for (size_t i = 0; i < more; i++) {
    if ((byte(place + i) & 0xC0) != 0x80) return Replacement;
    sign = sign << 6 | (byte(place + i) & 0x3F);
  }
  constexpr char32_t Least[] = {0, 0x80, 0x800, 0x10000};
  // Refuses stray continuation bytes, signs written longer than needed and halves of pairs, 0xD800
  // to 0xDFFF. The place has moved by one byte only, so the next call tries the byte after it.
  bool isWrong = first < 0xC0 || first > 0xF4 || sign < Least[more] || sign > 0x10FFFF || (sign >> 11) == 0x1B;
  if (isWrong) return Replacement;
  place += more;
  return sign;
}

void detail::AppendSign(std::string& text, char32_t sign) {
  if (sign < 0x80) {
    text += static_cast<char>(sign);
    return;
  }
  int more = sign < 0x800 ? 1 : sign < 0x10000 ? 2 : 3;
  constexpr unsigned char Lead[] = {0, 0xC0, 0xE0, 0xF0};
  text += static_cast<char>(Lead[more] | sign >> 6 * more);
  while (more-- > 0) text += static_cast<char>(0x80 | (sign >> 6 * more & 0x3F));
}

int Utf16Length(std::string_view text) {
  int length = 0;
  for (size_t place = 0; place < text.size();) length += Units(detail::NextSign(text, place));
  return length;
}

std::string Utf16Cut(std::string_view text, int count) { return Utf16Sub(text, 0, count); }

std::string Utf16Sub(std::string_view text, int from, int count) {
  // In 64 bits the sum of two large ints cannot overflow.
  int64_t start = std::max(from, 0), end = start + std::max(count, 0), unit = 0;
  size_t place = 0;
  std::string part;
  while (place < text.size() && unit < end) {
    size_t begin = place;
    int units = Units(detail::NextSign(text, place));
    // A sign goes in whole or not at all, even if a border falls within its pair.
    if (unit >= start && unit + units <= end) part.append(text, begin, place - begin);
    unit += units;
  }
  return part;
}

char16_t Utf16At(std::string_view text, int index) {
  for (size_t place = 0; place < text.size() && index >= 0;) {
    char32_t sign = detail::NextSign(text, place);
    if (index < Units(sign)) return UnitOf(sign, index);
    index -= Units(sign);
  }
  return 0;
}

std::u16string ToUtf16(std::string_view text) {
  std::u16string units;
  // Enough for any text: no sign has more units than bytes.
  units.reserve(text.size());
  for (size_t place = 0; place < text.size();) {
    char32_t sign = detail::NextSign(text, place);
    for (int i = 0; i < Units(sign); i++) units += UnitOf(sign, i);
  }
  return units;
}

std::string FromUtf16(std::u16string_view units) {
  std::string text;
  text.reserve(units.size());
  for (size_t i = 0; i < units.size(); i++) {
    char32_t sign = units[i];
    if (IsFirstHalf(sign) && i + 1 < units.size() && IsSecondHalf(units[i + 1])) {
      sign = 0x10000 + ((sign - 0xD800) << 10) + (units[++i] - 0xDC00);
    } else if (IsFirstHalf(sign) || IsSecondHalf(sign)) {
      sign = Replacement;
    }
    detail::AppendSign(text, sign);
  }
  return text;
}

}  // namespace engine
