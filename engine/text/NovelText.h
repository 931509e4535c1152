#pragma once
#include "engine/text/TextGraphic.h"

namespace engine {

// A message that is typed out. It is laid out as a whole, so that nothing moves while it appears.
class NovelText : public TextGraphic {
public:
  // In 16-bit units of the text.
  int VisibleLength() const { return _visibleLength; }
  void SetVisibleLength(int length) { Redraw(_visibleLength, length); }
  // Local: right of the last visible character, in the middle of its line.
  Vec2 EndOfVisible() const;

  FIELDS_ON(TextGraphic, AS(VisibleLength, _visibleLength))

protected:
  void Paint(detail::TextPaint& paint) const override;

private:
  int _visibleLength = std::numeric_limits<int>::max();
};

}  // namespace engine
