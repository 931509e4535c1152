#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/text/Markup.h"

namespace engine::detail {

class FontFace;

// Lengths are in font sizes, so one shaping serves every size and scale.
struct ShapedGlyph {
  FontFace* Face;
  uint32_t Glyph;
  int Character;  // 16-bit unit of the text
  float Advance;
  float X, Y;  // from the pen
};

struct ShapedText {
  std::u16string Text;  // units of markup are 0
  std::vector<TextStyle> Styles;
  std::vector<ShapedGlyph> Glyphs;  // in the order of the text
};

// The first of the faces that has a character draws it.
ShapedText ShapeText(std::string_view text, bool hasMarkup, const std::vector<FontFace*>& faces);
// Puts commas between the thousands of numbers, years aside. Each belongs to the digit before it, so that all characters
// keep their places.
void GroupDigits(ShapedText& shaped, const std::vector<FontFace*>& faces);
// For measures: how often a text was shaped.
int ShapedTexts();

}  // namespace engine::detail
