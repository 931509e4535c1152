#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/math/Color.h"

namespace engine {

// Makes a text from outside, such as a player's name, safe between the tags of a label's markup: it shows as it is.
std::string EscapeMarkup(std::string_view text);

namespace detail {

// How a text looks from one of its 16-bit units on.
struct TextStyle {
  int First = 0;
  float Size = 0;  // 0 = that of the label
  bool HasColor = false;
  engine::Color Color;
};

// Takes <color=name|#rrggbb[aa]> and <size=n>, nested, out of the text: their units become 0, so that all others keep
// their places. Tags without a partner or with a value that says nothing stay as they are.
std::vector<TextStyle> ParseMarkup(std::u16string& text);

}  // namespace detail
}  // namespace engine
