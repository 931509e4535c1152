/*
 * Keeps a text in stages that are made on demand and kept: the shaped glyphs, a fitted copy when
 * the text is too long, and the layout of whichever of the two is shown. Setters do no such work
 * themselves; they drop the shape or mark the mesh dirty. Layout then remakes what is out of date,
 * and BuildMesh and PreferredHeight call it before they look at _fitted, which it settles.
 */
#include "engine/text/TextGraphic.h"

#include "engine/text/TextFit.h"
#include "engine/text/TextMesh.h"
#include "engine/text/TextShape.h"

namespace engine {

TextGraphic::TextGraphic() = default;
TextGraphic::~TextGraphic() = default;

void TextGraphic::SetText(std::string_view text) {
  if (text == _text) return;
  _text = text;
  SetShapeDirty();
}

void TextGraphic::SetShapeDirty() {
  _shaped = nullptr;
  SetMeshDirty();
}

void TextGraphic::OnFieldsSet() {
  Graphic::OnFieldsSet();
  SetShapeDirty();
}

Ref<engine::Font> TextGraphic::ShownFont() const { return _font ? _font : engine::Font::Default(); }

detail::ShapedText TextGraphic::Shape(std::string_view text) const {
  Ref<engine::Font> font = ShownFont();
  detail::ShapedText shaped = detail::ShapeText(text, _markup, font->Faces());
  if (_groupsDigits) detail::GroupDigits(shaped, font->Faces());
  return shaped;
}

const detail::ShapedText& TextGraphic::Shaped() const {
  if (!_shaped) {
    _shaped = std::make_unique<detail::ShapedText>(Shape(_text));
    // Empty Lines tell Layout that its result belongs to a former shape. A placed text has at
    // least one line, even when it is "", so the sign is unambiguous.
    _layout.Lines.clear();
  }
  return *_shaped;
}

detail::TextFrame TextGraphic::Frame() const {
  detail::TextFrame frame;
  frame.FontSize = static_cast<float>(_fontSize);
  frame.LineHeight = _lineHeight > 0 ? _lineHeight : ShownFont()->LineHeight();
  frame.Align = _align;
  frame.Wrap = _wrap;
  if (auto place = RectTransform()) frame.Rect = place->Rect();
  return frame;
}

void TextGraphic::Fit(const detail::TextFrame& frame) const {
  _fitted = nullptr;
  if (_overflow == TextOverflow::Spill || detail::FitsFrame(Shaped(), frame)) return;
  std::optional<detail::ShapedText> ellipsis;
  if (_overflow == TextOverflow::Ellipsis) ellipsis = detail::ShapeText("…", false, ShownFont()->Faces());
  _fitted = std::make_unique<detail::ShapedText>(detail::FitText(Shaped(), frame, ellipsis));
}

const TextLayout& TextGraphic::Layout() const {
  const detail::ShapedText& shaped = Shaped();
  detail::TextFrame frame = Frame();
  // The overflow mode is not part of the frame. SetOverflow therefore drops the shape, which
  // empties Lines and brings a new Fit.
  if (_layout.Lines.empty() || frame != _frame) {
    Fit(frame);
    _layout = detail::PlaceText(_fitted ? *_fitted : shaped, frame);
    _frame = frame;
  }
  // Placing works in units and the scale is not in the frame, so it is refreshed even when the
  // kept layout still holds.
  _layout.PixelsPerUnit = MeshScale();
  return _layout;
}

float TextGraphic::PreferredWidth() const {
  detail::TextFrame frame = Frame();
  frame.Wrap = false;
  return detail::SizeOf(detail::PlaceText(Shaped(), frame)).x;
}

float TextGraphic::PreferredHeight() const {
  const TextLayout& shown = Layout();
  // A fitted text is placed again unfitted, as its shown height would be that of shrunken or cut
  // letters.
  return (_fitted ? detail::SizeOf(detail::PlaceText(Shaped(), Frame())) : detail::SizeOf(shown)).y;
}

// Shapes its own copy, so the kept shape and layout of the shown text stay untouched.
Vec2 TextGraphic::Measure(std::string_view text) const {
  detail::TextFrame frame = Frame();
  frame.Wrap = false;
  return detail::SizeOf(detail::PlaceText(Shape(text), frame));
}

void TextGraphic::Paint(detail::TextPaint& paint) const {
  paint.FontSize = static_cast<float>(_fontSize);
  paint.Color = Color();
}

void TextGraphic::BuildMesh(UiMesh& mesh) {
  const TextLayout& layout = Layout();
  detail::TextPaint paint;
  Paint(paint);
  detail::BuildTextMesh(mesh, _fitted ? *_fitted : Shaped(), layout, paint);
}

}  // namespace engine
