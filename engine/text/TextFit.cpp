/*
 * Shrinks a text until a trial layout fits its frame and, if an ellipsis is given, cuts what is
 * still too long. Each try lays out the whole text again, so the cut is searched by halving.
 */
#include "engine/text/TextFit.h"

#include <algorithm>
#include <cmath>

namespace engine::detail {

namespace {

constexpr float SmallestShareBeforeCut = 0.8f;
constexpr float SmallestSizeBeforeCut = 12;
constexpr float SmallestSize = 8;

ShapedText Resized(ShapedText text, float from, float to) {
  // Sizes from markup shrink in proportion: 30 becomes 23 when the text goes from 20 to 15.
  for (TextStyle& style : text.Styles) style.Size = style.Size > 0 ? std::round(style.Size * to / from) : to;
  return text;
}

ShapedText CutBefore(ShapedText text, size_t glyph, const ShapedText& ellipsis) {
  int end = text.Glyphs[glyph].Character;
  text.Text = text.Text.substr(0, end) + ellipsis.Text;
  std::erase_if(text.Glyphs, [end](const ShapedGlyph& cut) { return cut.Character >= end; });
  for (ShapedGlyph added : ellipsis.Glyphs) {
    added.Character += end;
    text.Glyphs.push_back(added);
  }
  // A style that starts right at the cut stays and applies to the ellipsis.
  std::erase_if(text.Styles, [end](const TextStyle& style) { return style.First > end; });
  return text;
}

}  // namespace

bool FitsFrame(const ShapedText& text, const TextFrame& frame) {
  constexpr float rounding = 0.5f;
  TextLayout layout = PlaceText(text, frame);
  Vec2 size = SizeOf(layout);
  return size.x <= frame.Rect.Width + rounding && (layout.Lines.size() == 1 || size.y <= frame.Rect.Height + rounding);
}

ShapedText FitText(const ShapedText& text, const TextFrame& frame, const std::optional<ShapedText>& ellipsis) {
  // With an ellipsis, size 20 may shrink to 16 and size 14 to 12.
  float smallest = ellipsis ? std::max(frame.FontSize * SmallestShareBeforeCut, SmallestSizeBeforeCut) : SmallestSize;
  ShapedText smaller = text;
  // In whole sizes, so that texts share their letters' pictures.
  for (float size = frame.FontSize - 1; size >= smallest; size--) {
    // Starts from the original text each time, so rounding does not add up.
    smaller = Resized(text, frame.FontSize, size);
    if (FitsFrame(smaller, frame)) return smaller;
  }
  if (!ellipsis || smaller.Glyphs.empty()) return smaller;
  // A cut at kept fits, or is 0 and untried; 0 is also the result when no cut fits.
  size_t kept = 0, tooMany = smaller.Glyphs.size();
  while (kept + 1 < tooMany) {
    size_t tried = (kept + tooMany) / 2;
    (FitsFrame(CutBefore(smaller, tried, *ellipsis), frame) ? kept : tooMany) = tried;
  }
  return CutBefore(smaller, kept, *ellipsis);
}

}  // namespace engine::detail
