#pragma once
#include <memory>
#include <string>
#include <string_view>

#include "engine/text/Font.h"
#include "engine/text/TextLayout.h"
#include "engine/ui/Graphic.h"

namespace engine {

namespace detail {
struct ShapedText;
struct TextPaint;
}  // namespace detail

// What becomes of a text that is too long for its rectangle. Shrink is for numbers: it goes as small as it must.
// Ellipsis is for names: down to four fifths of the size, but not below 12, and then it ends in "…".
enum class TextOverflow { Spill, Shrink, Ellipsis };
ENUM_NAMES(TextOverflow, Spill, Shrink, Ellipsis)

// What labels, rich texts and typed messages share. A text is shaped once; size, width and colours only place and paint
// it anew.
class TextGraphic : public Graphic {
public:
  ~TextGraphic() override;

  const std::string& Text() const { return _text; }
  void SetText(std::string_view text);
  // None = the default font.
  const Ref<engine::Font>& Font() const { return _font; }
  void SetFont(const Ref<engine::Font>& font) { Reshape(_font, font); }
  int FontSize() const { return _fontSize; }
  void SetFontSize(int size) { Redraw(_fontSize, size); }
  TextAlign Align() const { return _align; }
  void SetAlign(TextAlign align) { Redraw(_align, align); }
  // Breaks lines at the width of the rectangle: between any two Japanese characters, else between words.
  bool Wrap() const { return _wrap; }
  void SetWrap(bool wraps) { Redraw(_wrap, wraps); }
  // Whether <color=…> and <size=…> are read or shown.
  bool Markup() const { return _markup; }
  void SetMarkup(bool reads) { Reshape(_markup, reads); }
  // From line to line in font sizes; 0 = as the font says.
  float LineHeight() const { return _lineHeight; }
  void SetLineHeight(float height) { Redraw(_lineHeight, height); }
  // Whether 12345 is shown as 12,345. The text itself stays as it was set.
  void SetGroupsDigits(bool groups) { Reshape(_groupsDigits, groups); }
  TextOverflow Overflow() const { return _overflow; }
  void SetOverflow(TextOverflow overflow) { Reshape(_overflow, overflow); }

  // Both are of the whole text at its full size. The width is without wrapping.
  virtual float PreferredWidth() const;
  // At the present width of the rectangle.
  virtual float PreferredHeight() const;
  // As it is shown.
  const TextLayout& Layout() const;

  void BuildMesh(UiMesh& mesh) override;
  void OnFieldsSet() override;
  FIELDS_ON(Graphic, AS(Text, _text), AS(Font, _font), AS(FontSize, _fontSize), AS(Align, _align), AS(Wrap, _wrap),
            AS(Markup, _markup), AS(GroupsDigits, _groupsDigits), AS(LineHeight, _lineHeight), AS(Overflow, _overflow))

protected:
  TextGraphic();
  virtual Ref<engine::Font> ShownFont() const;
  virtual void Paint(detail::TextPaint& paint) const;
  // Sets a value and draws the text anew with it, or shapes it anew too. An equal value costs nothing.
  template <class T>
  void Redraw(T& member, const T& value) {
    if (member == value) return;
    member = value;
    SetMeshDirty();
  }
  template <class T>
  void Reshape(T& member, const T& value) {
    if (member == value) return;
    member = value;
    SetShapeDirty();
  }
  void SetShapeDirty();
  // The size that a text would take without wrapping.
  Vec2 Measure(std::string_view text) const;

private:
  detail::ShapedText Shape(std::string_view text) const;
  const detail::ShapedText& Shaped() const;
  detail::TextFrame Frame() const;
  void Fit(const detail::TextFrame& frame) const;

  std::string _text;
  Ref<engine::Font> _font;
  int _fontSize = 16;
  TextAlign _align = TextAlign::UpperLeft;
  bool _wrap = true;
  bool _markup = true;
  bool _groupsDigits = false;
  float _lineHeight = 0;
  TextOverflow _overflow = TextOverflow::Spill;

  mutable std::unique_ptr<detail::ShapedText> _shaped;  // none = to be shaped
  mutable std::unique_ptr<detail::ShapedText> _fitted;  // shown in its place when it is too long
  mutable detail::TextFrame _frame;
  mutable TextLayout _layout;
};

}  // namespace engine
