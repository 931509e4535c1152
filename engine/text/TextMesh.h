#pragma once
#include <limits>

#include "engine/math/Color.h"
#include "engine/text/TextLayout.h"
#include "engine/ui/UiMesh.h"

namespace engine {

// Colours at the corners of each character.
struct TextCorners {
  engine::Color TopLeft, TopRight, BottomLeft, BottomRight;
  bool operator==(const TextCorners&) const = default;
};

namespace detail {

struct ShapedText;

struct TextPaint {
  float FontSize = 16;
  engine::Color Color;
  // Multiplied with the colour; none = plain.
  const TextCorners* Corners = nullptr;
  engine::Color OutlineColor;
  float OutlineWidth = 0;  // in units
  engine::Color HaloColor = engine::Color::Clear();
  int VisibleLength = std::numeric_limits<int>::max();
};

// Six vertices for each visible 16-bit unit, in order; those of blanks and markup cover nothing. Where a character
// needs several glyphs, the others follow at the end, and so do halos.
void BuildTextMesh(UiMesh& mesh, const ShapedText& text, const TextLayout& layout, const TextPaint& paint);

}  // namespace detail
}  // namespace engine
