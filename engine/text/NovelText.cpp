/*
 * Finds where the typed part of a message ends and passes the visible length on to painting.
 */
#include "engine/text/NovelText.h"

#include <algorithm>

#include "engine/text/TextMesh.h"

namespace engine {

REGISTER(NovelText);

Vec2 NovelText::EndOfVisible() const {
  const TextLayout& layout = Layout();
  // With 5 entries and all visible this is min(max, 4) - 1 = 3; with nothing visible it is -1, and
  // entry 0 gives its left edge.
  int last = std::min(_visibleLength, static_cast<int>(layout.Characters.size()) - 1) - 1;
  const TextLayout::Line& line = layout.Lines[layout.LineOf(std::max(last, 0))];
  const TextLayout::Character& character = layout.Characters[std::max(last, 0)];
  return {character.Left + (last < 0 ? 0 : character.Advance), line.Top - line.Height / 2};
}

void NovelText::Paint(detail::TextPaint& paint) const {
  TextGraphic::Paint(paint);
  paint.VisibleLength = _visibleLength;
}

}  // namespace engine
