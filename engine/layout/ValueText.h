#pragma once
#include <optional>
#include <string_view>
#include <vector>

#include "engine/reflect/TypeInfo.h"

namespace engine::detail {

// Writes a value given as text: numbers, true, enumerators, #rrggbb[aa], vectors "1 2 3", curves, texts with \n.
// False when the text doesn't fit the type; references are not handled here.
bool ParseValue(const TypeInfo& type, void* value, std::string_view text);
// Numbers between blanks or commas; empty when one of them is none.
std::vector<float> ParseNumbers(std::string_view text);

// A static one in a source file says how colours are found. A program without layouts knows their codes and common
// names.
struct ColorFinder {
  explicit ColorFinder(std::optional<Color> (*find)(std::string_view text));
};

}  // namespace engine::detail
