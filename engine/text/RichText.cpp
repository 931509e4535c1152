#include "engine/text/RichText.h"

namespace engine {

REGISTER(RichText);

namespace {
constexpr float WidestOutline = 0.125f;  // in font sizes
}

Ref<engine::Font> RichText::ShownFont() const {
  Ref<engine::Font> font = TextGraphic::ShownFont();
  return _bold ? font->Bold() : font;
}

void RichText::Paint(detail::TextPaint& paint) const {
  TextGraphic::Paint(paint);
  paint.Color = paint.Color * _faceColor;
  paint.OutlineColor = _outlineColor;
  paint.OutlineWidth = _outlineWidth * WidestOutline * paint.FontSize;
  if (_hasGradient) paint.Corners = &_gradient;
}

}  // namespace engine
