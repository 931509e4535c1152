/*
 * Places shaped text in a rectangle whose y grows upwards. The steps depend on each other: Measure
 * gives every 16-bit unit its advance, BreakLines fills lines with them, and AlignLine places each
 * line from side to side while stacking it below the ones before, starting at 0. MoveLines comes
 * last because the vertical alignment needs the height of all lines.
 */
#include "engine/text/TextLayout.h"

#include <algorithm>

#include "engine/text/LineBreak.h"
#include "engine/text/TextShape.h"

namespace engine {

int TextLayout::LineOf(int character) const {
  auto next =
      std::upper_bound(Lines.begin(), Lines.end(), character, [](int c, const Line& line) { return c < line.First; });
  return std::max(0, static_cast<int>(next - Lines.begin()) - 1);
}

namespace detail {

namespace {

bool IsSecondOfPair(char16_t unit) { return (unit & 0xFC00) == 0xDC00; }

class Placing {
public:
  Placing(const ShapedText& shaped, const TextFrame& frame) : _shaped(shaped), _text(shaped.Text), _frame(frame) {}

  TextLayout Place() {
    Measure();
    BreakLines();
    for (size_t i = 0; i < _layout.Lines.size(); i++) AlignLine(i);
    MoveLines();
    _layout.FontLineHeight = _frame.FontSize;
    return std::move(_layout);
  }

private:
  void Measure() {
    // The additional entry stands for the end of the text. It has no advance, but a place and a
    // size.
    _layout.Characters.resize(_text.size() + 1);
    _sizes.resize(_text.size() + 1);
    // Each style fills up to the end and the next one overwrites its part, so they must come in
    // the order of First. A size of 0 means that of the frame.
    for (const TextStyle& style : _shaped.Styles) {
      std::fill(_sizes.begin() + style.First, _sizes.end(), style.Size > 0 ? style.Size : _frame.FontSize);
    }
    // Several glyphs of one character add up; units without a glyph, such as markup, keep 0.
    for (const ShapedGlyph& glyph : _shaped.Glyphs) {
      _layout.Characters[glyph.Character].Advance += glyph.Advance * _sizes[glyph.Character];
    }
  }

  void BreakLines() {
    StartLine(0);
    // A width that came from PreferredWidth holds the text in spite of rounding.
    float limit = _frame.Rect.Width + 0.01f * _frame.FontSize;
    float width = 0;
    for (size_t i = 0; i < _text.size(); i++) {
      if (_text[i] == u'\n') {
        StartLine(i + 1);
        width = 0;
        continue;
      }
      float advance = _layout.Characters[i].Advance;
      // Repeated because the part taken to the new line may be too long with this character as
      // well. width > 0 leaves at least one letter on a line, however narrow, and so ends the
      // loop. Blanks never start a new line but hang over the edge.
      while (_frame.Wrap && width > 0 && width + advance > limit && !IsBlank(_text[i])) {
        size_t first = FindBreak(i);
        StartLine(first);
        width = WidthOf(first, i);
      }
      width += advance;
    }
  }

  // The last place at or before `end` where the current line may end; `end` itself when there is none.
  size_t FindBreak(size_t end) const {
    char32_t after = CharacterAt(end);
    size_t at = end;
    for (size_t i = end; i-- > static_cast<size_t>(_layout.Lines.back().First);) {
      // Markup units are 0 in the shaped text. They and second halves of pairs are passed over, so
      // a break before a coloured word leaves its tag at the end of the upper line.
      if (_text[i] == u'\0' || IsSecondOfPair(_text[i])) continue;
      char32_t before = CharacterAt(i);
      if (CanBreakBetween(before, after)) return at;
      after = before;
      at = i;
    }
    return end;
  }

  char32_t CharacterAt(size_t i) const {
    char32_t c = _text[i];
    bool isPair = (c & 0xFC00) == 0xD800 && i + 1 < _text.size() && IsSecondOfPair(_text[i + 1]);
    // Joins a surrogate pair: D842 DFB7 gives 0x10000 + (0x42 << 10) + 0x3B7 = 0x20BB7. A half
    // without its partner is returned as it is.
    return isPair ? 0x10000 + ((c - 0xD800) << 10) + (_text[i + 1] - 0xDC00) : c;
  }

  void StartLine(size_t first) { _layout.Lines.push_back({.First = static_cast<int>(first)}); }

  float WidthOf(size_t from, size_t end) const {
    float width = 0;
    for (size_t i = from; i < end; i++) width += _layout.Characters[i].Advance;
    return width;
  }

  void AlignLine(size_t index) {
    TextLayout::Line& line = _layout.Lines[index];
    bool isLast = index + 1 == _layout.Lines.size();
    size_t first = line.First, end = isLast ? _text.size() : _layout.Lines[index + 1].First;

    size_t seenEnd = end;
    // Blanks at a wrapped end do not count for the width, or they would push centred and
    // right-aligned lines to the left. Before a line break that was set in the text they do count.
    bool isWrapped = !isLast && _text[end - 1] != u'\n';
    while (isWrapped && seenEnd > first && IsBlank(_text[seenEnd - 1])) seenEnd--;
    line.Width = WidthOf(first, seenEnd);
    line.Left = _frame.Rect.X + (_frame.Rect.Width - line.Width) * PivotOf(_frame.Align).x;
    float left = line.Left;
    for (size_t c = first; c < end; c++) {
      _layout.Characters[c].Left = left;
      left += _layout.Characters[c].Advance;
    }
    if (isLast) _layout.Characters[end].Left = left;

    float size = TallestSize(first, end);
    line.Height = size * _frame.LineHeight;
    line.Top = -_height;
    // For size 10 and a line height of 2 the first line is 20 high, its middle at −10 and its
    // baseline at −10 − 3.8 = −13.8.
    line.Baseline = line.Top - line.Height / 2 - MiddleOverBaseline * size;
    _height += line.Height;
  }

  // An empty line is as high as its line break.
  float TallestSize(size_t first, size_t end) const {
    float tallest = 0;
    for (size_t i = first; i < end; i++) {
      if (_text[i] == u'\0' || (_text[i] == u'\n' && tallest > 0)) continue;
      tallest = std::max(tallest, _sizes[i]);
    }
    // Reached when a line has no letters and no break, as in an empty text. `end` is valid even
    // for the last line thanks to the additional entry.
    return tallest > 0 ? tallest : _sizes[end];
  }

  void MoveLines() {
    // For 40 of text in a height of 100 from 0, the top is 100 when aligned to the upper edge, 40
    // + 30 = 70 in the middle and 40 at the lower edge.
    float top = _frame.Rect.Y + _height + (_frame.Rect.Height - _height) * PivotOf(_frame.Align).y;
    for (TextLayout::Line& line : _layout.Lines) {
      line.Top += top;
      line.Baseline += top;
    }
  }

  const ShapedText& _shaped;
  const std::u16string& _text;
  const TextFrame& _frame;
  std::vector<float> _sizes;
  TextLayout _layout;
  float _height = 0;
};

}  // namespace

TextLayout PlaceText(const ShapedText& text, const TextFrame& frame) { return Placing(text, frame).Place(); }

Vec2 SizeOf(const TextLayout& layout) {
  Vec2 size;
  for (const TextLayout::Line& line : layout.Lines) {
    size.x = std::max(size.x, line.Width);
    size.y += line.Height;
  }
  return size;
}

}  // namespace detail
}  // namespace engine
