/*
 * Edits text by keys, pointer and input method, for one focused field at a time. TakeInput passes
 * each event to that field, which alters _edit; Change then copies the result to _text, shows it
 * and tells listeners if it differs. ShowText puts the unfinished composition into the shown text
 * only, and ShowCaret hands the matching marks to the InputCaret. Focus and Leave bracket the
 * editing, and Leave keeps what was still being composed.
 */
#include "engine/ui/InputField.h"

#include "engine/files/Clipboard.h"
#include "engine/input/InputQueue.h"
#include "engine/input/SdlEvents.h"
#include "engine/text/Label.h"
#include "engine/text/Utf16.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/InputCaret.h"
#include "engine/ui/Reach.h"

namespace engine {

REGISTER(InputField);

namespace {
// Set by Focus and cleared by Leave; while it is empty, TakeInput drops what comes.
Ref<InputField> focused;
}

void InputField::OnCreate() {
  // Without a label _caret stays empty, which makes IsEditable false and lets ShowText and
  // ShowCaret return at once.
  if (!_label) {
    Log::Error("an input field needs a label: " + SceneObject()->Name());
    return;
  }
  _label->SetMarkup(false);
  _label->SetWrap(_isMultiLine);
  _label->SetTakesTouches(false);
  auto carets = SceneObject()->GetBelow<InputCaret>(true);  // a copy of a field in use has one already
  _caret = carets.empty() ? engine::SceneObject::NewRect("", Transform())->Add<InputCaret>() : *carets.front();
  _caret->Attach(_label, _caretColor, _selectionColor);
  // Loads _text into _edit now that the caret exists; a call before that does nothing.
  OnFieldsSet();
}

void InputField::OnFieldsSet() {
  if (!_caret) return;
  _edit.Replace(Clean(_text));
  ShowText();
}

void InputField::SetText(const std::string& text) {
  _composition.clear();
  // Inserting over a full selection replaces the text and applies the character limit.
  _edit.SelectAll();
  _edit.Insert(Clean(text), _characterLimit);
  Change();
}

void InputField::SetInteractable(bool interactable) {
  _interactable = interactable;
  if (!interactable) Leave();
}

void InputField::SetIsMultiLine(bool isMultiLine) {
  _isMultiLine = isMultiLine;
  if (_label) _label->SetWrap(isMultiLine);
}

bool InputField::IsFocused() const { return focused == this; }
bool InputField::IsEditable() const { return _caret && _interactable && IsInteractable(*this); }

void InputField::Focus() {
  // The former field finishes and tells its listeners before this one takes over.
  if (focused) focused->Leave();
  focused = this;
  _caret->SceneObject()->SetName(SceneObject()->Name() + " Input Caret");
  detail::StartTextInput();
  _onFocused.Next();
}

void InputField::Leave() {
  if (!IsFocused()) return;
  // Cleared before anything is told, so that Change hides the caret and a listener that calls
  // Leave again finds nothing to do.
  focused = {};
  detail::StopTextInput();
  // What the input method had not finished is kept as it reads.
  if (!_composition.empty()) _edit.Insert(std::exchange(_composition, {}), _characterLimit);
  // Brings _text up to date, since the end of the edit is told with it.
  Change();
  _onEndEdit.Next(_text);
}

// The last one leads to the first. As in any form, typing then replaces what stands there.
void InputField::LeadOn(bool isBackward) {
  auto fields = FindAll<InputField>();
  std::erase_if(fields, [](auto& field) { return !field->IsEditable() || !IsInReach(*field->SceneObject()); });
  if (isBackward) std::ranges::reverse(fields);
  auto here = std::ranges::find(fields, this, &Ref<InputField>::Get);
  if (here == fields.end() || fields.size() == 1) return;
  // From A, B, C with this field at B comes C, A, B, and at C the order stays A, B, C; the front
  // is the next one either way.
  std::ranges::rotate(fields, here + 1);
  Ref<InputField> next = fields.front();
  next->Focus();
  next->_edit.SelectAll();
  // Focus alone does not draw the caret or the selection.
  next->ShowCaret();
}

void InputField::LeaveUnlessIn(const Ref<engine::SceneObject>& pressed) {
  if (!focused) return;
  if (!pressed || !IsWithin(*pressed, *focused->ObjectPointer())) focused->Leave();
}

void InputField::OnPointerDown(const PointerEvent* event) {
  if (!event || event->Button != 0 || !IsEditable()) return;
  bool begins = !IsFocused();
  if (begins) Focus();
  // Listeners of Focus may have taken the focus away again. While something is being composed the
  // caret must stay, as the composition is inserted there.
  if (!IsFocused() || !_composition.empty()) return;
  if (begins && _selectsAll) {
    _edit.SelectAll();
  } else {
    _edit.MoveTo(_caret->PlaceAt(event->Position), false);
  }
  ShowCaret();
}

void InputField::OnDrag(const PointerEvent* event) {
  if (!event || event->Button != 0 || !IsFocused() || !_composition.empty()) return;
  // Moves only the caret's end of the selection; the other stays where it was.
  _edit.MoveTo(_caret->PlaceAt(event->Position), true);
  ShowCaret();
}

void InputField::OnScroll(const PointerEvent* event) {
  if (event && _caret && _isMultiLine) _caret->Scroll(event->Delta.y);
}

void InputField::TakeInput(const detail::InputEvent& event) {
  if (!focused) return;
  bool isComposing = !focused->_composition.empty();
  if (event.Kind == detail::InputKind::Text) {
    // The finished text replaces the composition, which would otherwise be shown beside it.
    focused->_composition.clear();
    focused->Type(event.Text);
  } else if (event.Kind == detail::InputKind::Composition) {
    focused->Compose(event.Text, event.Caret);
  } else if (event.Kind == detail::InputKind::Key && !isComposing) {  // otherwise the input method has it
    focused->TakeKey(event.Key, event.Modifiers);
  }
}

void InputField::Type(const std::string& text) {
  _edit.Insert(Clean(text), _characterLimit);
  Change();
}

void InputField::Compose(const std::string& text, int caretSigns) {
  // Typing nothing removes the selection, so that the composition stands in its place.
  if (!text.empty() && _edit.HasSelection()) Type("");
  _composition = Clean(text);
  int caret = 0, length = static_cast<int>(_composition.size());
  // The caret is counted in signs, the text in 16-bit units. A high surrogate begins a pair and
  // counts two: behind an emoji and a letter, 2 signs are 3 units.
  for (; caretSigns > 0 && caret < length; caretSigns--) caret += (_composition[caret] & 0xFC00) == 0xD800 ? 2 : 1;
  _compositionCaret = std::min(caret, length);
  // Not Change: _text stays without the composition, and listeners hear nothing until it is
  // finished.
  ShowText();
}

void InputField::TakeKey(Key key, KeyModifiers modifiers) {
  switch (key) {
    case Key::Escape:
      Input::TakeKey(key);
      return Leave();
    case Key::Enter:
      if (modifiers.Control) return OnClickEnterWithCtrl();
      return _isMultiLine ? Type("\n") : Leave();
    case Key::Tab:
      return LeadOn(modifiers.Shift);
    case Key::Backspace:
    case Key::Delete:
      _edit.Erase(key == Key::Delete);
      return Change();
    case Key::A:
    case Key::C:
    case Key::V:
    case Key::X:
      // Without Control these keys do nothing here, as letters arrive as Text events.
      if (modifiers.Control) TakeShortcut(key);
      return;
    default:
      return MoveCaret(key, modifiers.Shift);
  }
}

void InputField::TakeShortcut(Key key) {
  // Going through Type cleans what is pasted and holds it to the character limit.
  if (key == Key::V) return Type(ReadClipboard());
  if (key == Key::A) {
    _edit.SelectAll();
    return ShowCaret();
  }
  // With nothing selected, the clipboard keeps what it has.
  if (!_edit.HasSelection()) return;
  WriteClipboard(FromUtf16(_edit.Selected()));
  if (key == Key::X) Type("");
}

void InputField::MoveCaret(Key key, bool selects) {
  int caret = _edit.Caret();
  if (key == Key::Left || key == Key::Right) {
    _edit.Step(key == Key::Right, selects);
  } else if (key == Key::Up || key == Key::Down) {
    int place = _caret->PlaceOnLine(caret, key == Key::Down ? 1 : -1);
    // Up from the first line leads to the start of the text, down from the last to its end.
    _edit.MoveTo(place >= 0 ? place : key == Key::Down ? _edit.Length() : 0, selects);
  } else {
    _edit.MoveTo(key == Key::End ? _caret->LineEnd(caret) : _caret->LineStart(caret), selects);
  }
  ShowCaret();
}

// Without control characters; line breaks only where there are several lines.
std::u16string InputField::Clean(const std::string& text) const {
  std::u16string clean;
  for (char16_t unit : ToUtf16(text)) {
    // Drops tabs and carriage returns too, so "\r\n" becomes "\n" in a field of several lines and
    // nothing in one of a single line.
    if (unit >= u' ' || (unit == u'\n' && _isMultiLine)) clean += unit;
  }
  return clean;
}

// Tells of the text when it has changed.
void InputField::Change() {
  std::string text = FromUtf16(_edit.Text());
  bool hasChanged = text != _text;
  _text = std::move(text);
  // Needed even when the text is the same, as the caret or the composition may have changed.
  ShowText();
  if (hasChanged) _onChanged.Next(_text);
}

void InputField::ShowText() {
  if (!_caret) return;
  std::u16string shown = _edit.Text();
  shown.insert(_edit.Caret(), _composition);
  _label->SetText(FromUtf16(shown));
  // Goes by the shown text, so the placeholder vanishes as soon as something is being composed.
  if (_placeholder) _placeholder->SetEnabled(shown.empty());
  // Comes after SetText, because the caret is measured by the label's layout.
  ShowCaret();
}

void InputField::ShowCaret() {
  if (!_caret) return;
  if (!IsFocused()) return _caret->Hide();
  int caret = _edit.Caret(), length = static_cast<int>(_composition.size());
  // With the caret at 1 and a composition of 3 units whose own caret is at 2, the mark is 3 and
  // the underline runs from 1 to 4.
  InputCaret::Marks marks{.Caret = caret + (length > 0 ? _compositionCaret : 0)};
  if (length > 0) {
    marks.UnfinishedStart = caret;
    marks.UnfinishedEnd = caret + length;
  } else {
    marks.SelectionStart = _edit.SelectionStart();
    marks.SelectionEnd = _edit.SelectionEnd();
  }
  _caret->Show(marks);
}

}  // namespace engine
