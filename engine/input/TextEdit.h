#pragma once
#include <string>
#include <string_view>

namespace engine::detail {

// A text with a caret and a selection, in 16-bit units. Pairs and combined signs stay whole.
class TextEdit {
public:
  const std::u16string& Text() const { return _text; }
  int Length() const { return static_cast<int>(_text.size()); }
  int Caret() const { return _caret; }
  int SelectionStart() const { return std::min(_caret, _anchor); }
  int SelectionEnd() const { return std::max(_caret, _anchor); }
  bool HasSelection() const { return _caret != _anchor; }
  std::u16string Selected() const { return _text.substr(SelectionStart(), SelectionEnd() - SelectionStart()); }

  // The caret stays where it was, as far as the text reaches.
  void Replace(std::u16string text);
  // In place of the selection; what goes beyond the limit is cut (0 = none).
  void Insert(std::u16string_view text, int limit = 0);
  // The selection, or the sign before or behind the caret.
  void Erase(bool isBehind);
  void MoveTo(int place, bool selects);
  // By one sign, or to the end of the selection on that side.
  void Step(bool isForward, bool selects);
  void SelectAll();

private:
  int Neighbour(int place, bool isForward) const;

  std::u16string _text;
  int _caret = 0;
  int _anchor = 0;
};

}  // namespace engine::detail
