#pragma once
#include <limits>
#include <vector>

#include "engine/math/Vectors.h"
#include "engine/reflect/Enum.h"

namespace engine {

enum class TextAlign {
  UpperLeft,
  UpperCenter,
  UpperRight,
  MiddleLeft,
  MiddleCenter,
  MiddleRight,
  LowerLeft,
  LowerCenter,
  LowerRight
};
ENUM_NAMES(TextAlign, UpperLeft, UpperCenter, UpperRight, MiddleLeft, MiddleCenter, MiddleRight, LowerLeft, LowerCenter,
           LowerRight)
// x: 0 left … 1 right, y: 0 lower … 1 upper.
constexpr Vec2 PivotOf(TextAlign align) {
  int place = static_cast<int>(align);
  return {static_cast<float>(place % 3) / 2, 1 - static_cast<float>(place / 3) / 2};
}

// Where the parts of a text stand, in units local to its rectangle.
struct TextLayout {
  struct Line {
    int First = 0;  // character
    float Left = 0, Width = 0;
    float Top = 0, Height = 0;
    float Baseline = 0;
  };
  struct Character {
    float Left = 0, Advance = 0;
  };

  std::vector<Line> Lines;
  // One for each 16-bit unit of the text, markup and line breaks included, and one without width for its end.
  std::vector<Character> Characters;
  // The height that letters take in a line. They stand in its middle, so it is the font size.
  float FontLineHeight = 0;
  float PixelsPerUnit = 1;

  int LineOf(int character) const;
};

namespace detail {

struct ShapedText;

// Ideographs reach from 0.12 font sizes below the baseline to 0.88 above: their middle is the middle of the line.
constexpr float MiddleOverBaseline = 0.38f;

struct TextFrame {
  float FontSize = 16;
  float LineHeight = 1.5f;  // in font sizes
  TextAlign Align = TextAlign::UpperLeft;
  // Lines are broken at its width when the text wraps.
  engine::Rect Rect;
  bool Wrap = false;
  bool operator==(const TextFrame&) const = default;
};

TextLayout PlaceText(const ShapedText& text, const TextFrame& frame);
// Width of the widest line, height of all.
Vec2 SizeOf(const TextLayout& layout);

}  // namespace detail
}  // namespace engine
