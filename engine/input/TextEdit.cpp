/*
 * Edits a UTF-16 text through a caret and an anchor, with the selection between them. Insert does
 * all the editing within the text, and Erase is an Insert of nothing. Neighbour and MoveTo keep
 * the caret from stopping inside a sign.
 */
#include "engine/input/TextEdit.h"

namespace engine::detail {

namespace {

// Belongs to the sign before it: second halves of pairs, accents, voicing marks and variant selectors.
bool IsAttached(const std::u16string& text, int place) {
  char16_t unit = text[place];
  auto isIn = [=](char16_t first, char16_t last) { return unit >= first && unit <= last; };
  // 0xDB40 is the first half of the pairs that hold further variant selectors.
  return isIn(0xDC00, 0xDFFF) || isIn(0x0300, 0x036F) || isIn(0x3099, 0x309A) || isIn(0xFE00, 0xFE0F) || unit == 0xDB40;
}

}  // namespace

int TextEdit::Neighbour(int place, bool isForward) const {
  int step = isForward ? 1 : -1;
  place = std::max(0, std::min(Length(), place + step));
  while (place > 0 && place < Length() && IsAttached(_text, place)) place += step;
  return place;
}

void TextEdit::Replace(std::u16string text) {
  _text = std::move(text);
  MoveTo(_caret, false);
}

void TextEdit::Insert(std::u16string_view text, int limit) {
  // `kept` is the length without the selection, which is what the limit has to add to.
  int start = SelectionStart(), kept = Length() - (SelectionEnd() - start);
  _text.erase(start, SelectionEnd() - start);
  if (limit > 0) {
    size_t room = std::max(0, limit - kept);
    // With room for 1 unit, a pair of 2 is left out whole.
    bool cutsPair = room > 0 && room < text.size() && (text[room] & 0xFC00) == 0xDC00;
    text = text.substr(0, cutsPair ? room - 1 : room);
  }
  _text.insert(start, text);
  _caret = _anchor = start + static_cast<int>(text.size());
}

void TextEdit::Erase(bool isBehind) {
  // Selects the neighbouring sign first; at the text's edge nothing is selected or erased.
  if (!HasSelection()) _anchor = Neighbour(_caret, isBehind);
  Insert({});
}

void TextEdit::MoveTo(int place, bool selects) {
  _caret = std::max(0, std::min(Length(), place));
  while (_caret > 0 && _caret < Length() && IsAttached(_text, _caret)) _caret--;
  if (!selects) _anchor = _caret;
}

void TextEdit::Step(bool isForward, bool selects) {
  if (HasSelection() && !selects) return MoveTo(isForward ? SelectionEnd() : SelectionStart(), false);
  MoveTo(Neighbour(_caret, isForward), selects);
}

void TextEdit::SelectAll() {
  _anchor = 0;
  _caret = Length();
}

}  // namespace engine::detail
