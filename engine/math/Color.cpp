/*
 * Reads colours from text and writes them back as digits. A text without "#" is looked up among
 * the names, any other is read as hexadecimal digits. Both ways pack the colour as rrggbbaa into
 * one number, which FromBytes splits into floats.
 */
#include "engine/math/Color.h"

#include <algorithm>
#include <charconv>
#include <cstdint>
#include <iterator>

#include "engine/files/Hex.h"
#include "engine/math/Numbers.h"

namespace engine {

namespace {

struct NamedColor {
  std::string_view Name;
  uint32_t Value;  // rrggbb
};
constexpr NamedColor Names[] = {
    {"aqua", 0x00ffff},      {"black", 0x000000},   {"blue", 0x0000ff},    {"brown", 0xa52a2a},  {"cyan", 0x00ffff},
    {"darkblue", 0x00008b},  {"fuchsia", 0xff00ff}, {"gray", 0x808080},    {"green", 0x008000},  {"grey", 0x808080},
    {"lightblue", 0xadd8e6}, {"lime", 0x00ff00},    {"magenta", 0xff00ff}, {"maroon", 0x800000}, {"navy", 0x000080},
    {"olive", 0x808000},     {"orange", 0xffa500},  {"purple", 0x800080},  {"red", 0xff0000},    {"silver", 0xc0c0c0},
    {"teal", 0x008080},      {"white", 0xffffff},   {"yellow", 0xffff00}};

Color FromBytes(uint32_t value) {  // rrggbbaa
  auto part = [&](int shift) { return static_cast<float>(value >> shift & 255) / 255; };
  return {part(24), part(16), part(8), part(0)};
}

}  // namespace

std::optional<Color> ParseColor(std::string_view text) {
  if (!text.starts_with('#')) {
    // The whole name must match, and case counts: "Red" finds nothing.
    auto named = std::find_if(std::begin(Names), std::end(Names), [&](auto& color) { return color.Name == text; });
    return named == std::end(Names) ? std::nullopt : std::optional(FromBytes(named->Value << 8 | 255));
  }
  text.remove_prefix(1);
  uint32_t value = 0;
  auto end = std::from_chars(text.data(), text.data() + text.size(), value, 16).ptr;
  // Reading stops at the first character that is no digit. Nine or more digits pass here even when
  // they overflow, and so does "#" alone; the checks of the length below refuse them.
  if (end != text.data() + text.size()) return std::nullopt;
  if (text.size() == 3 || text.size() == 4) {  // each digit stands for two
    // "f80" is spread to 0xf0800, and times 0x11 that makes 0xff8800.
    value = ((value & 0xf000) << 12 | (value & 0xf00) << 8 | (value & 0xf0) << 4 | (value & 0xf)) * 0x11;
  }
  if (text.size() == 3 || text.size() == 6) return FromBytes(value << 8 | 255);
  if (text.size() == 4 || text.size() == 8) return FromBytes(value);
  return std::nullopt;
}

std::string ColorHex(Color color) {
  std::string bytes;
  for (float part : {color.R, color.G, color.B, color.A}) {
    // Not-a-number passes through Clamp and becomes 0 in ToInt.
    bytes += static_cast<char>(ToInt(RoundEven(Clamp(part, 0, 1) * 255)));
  }
  return ToHex(bytes, UpperHexDigits);
}

}  // namespace engine
