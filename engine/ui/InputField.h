#pragma once
#include "engine/input/Input.h"
#include "engine/input/TextEdit.h"
#include "engine/stream/Subject.h"
#include "engine/ui/PointerEvent.h"

namespace engine {

class Graphic;
class InputCaret;
class Label;
namespace detail {
struct InputEvent;
}

// A text that the player edits, in one line or several, with an input method for Japanese. It shows the text in a label
// below it and cuts off what does not fit. A press on it begins the edit; a press elsewhere, Escape, and Enter in a
// single line end it. Tab leads on to the next field in reach, with Shift to the one before.
class InputField : public Component, public PointerTarget, public DragTarget {
public:
  static constexpr bool IsRectangular = true;

  const std::string& Text() const { return _text; }
  // Tells OnChanged of a change, as typing does.
  void SetText(const std::string& text);
  // 16-bit units, 0 = none.
  int CharacterLimit() const { return _characterLimit; }
  void SetCharacterLimit(int limit) { _characterLimit = limit; }
  // Seen while the text is empty.
  const Ref<Graphic>& Placeholder() const { return _placeholder; }
  const Ref<engine::Label>& Label() const { return _label; }
  bool Interactable() const override { return _interactable; }
  void SetInteractable(bool interactable);
  void SetIsMultiLine(bool isMultiLine);
  bool IsFocused() const;

  Stream<std::string> OnChanged() const { return _onChanged; }
  Stream<std::string> OnEndEdit() const { return _onEndEdit; }
  Stream<> OnFocused() const { return _onFocused; }
  virtual void OnClickEnterWithCtrl() {}

  void OnCreate() override;
  void OnDeactivate() override { Leave(); }
  void OnFieldsSet() override;
  void OnPointerDown(const PointerEvent* event) override;
  void OnDrag(const PointerEvent* event) override;
  void OnScroll(const PointerEvent* event) override;
  FIELDS(AS(Text, _text), AS(Label, _label), AS(Placeholder, _placeholder), AS(CharacterLimit, _characterLimit),
         AS(Interactable, _interactable), AS(IsMultiLine, _isMultiLine), AS(SelectsAll, _selectsAll),
         AS(CaretColor, _caretColor), AS(SelectionColor, _selectionColor))

  // Engine code: what is typed goes to the one field that is being edited.
  static void TakeInput(const detail::InputEvent& event);
  // A press on that object ends an edit elsewhere.
  static void LeaveUnlessIn(const Ref<engine::SceneObject>& pressed);

private:
  bool IsEditable() const;
  void Focus();
  void LeadOn(bool isBackward);
  void Leave();
  void Type(const std::string& text);
  void Compose(const std::string& text, int caretSigns);
  void TakeKey(Key key, KeyModifiers modifiers);
  void TakeShortcut(Key key);
  void MoveCaret(Key key, bool selects);
  std::u16string Clean(const std::string& text) const;
  void Change();
  void ShowText();
  void ShowCaret();

  std::string _text;
  Ref<engine::Label> _label;
  Ref<Graphic> _placeholder;
  int _characterLimit = 0;
  bool _interactable = true;
  bool _isMultiLine = false;
  bool _selectsAll = false;  // on the press that begins an edit, so that typing replaces the text
  Color _caretColor{0.3f, 0.25f, 0.5f};
  Color _selectionColor{0.6f, 0.7f, 1, 0.5f};

  Subject<std::string> _onChanged;
  Subject<std::string> _onEndEdit;
  Subject<> _onFocused;
  detail::TextEdit _edit;
  std::u16string _composition;  // of the input method, shown at the caret but not yet part of the text
  int _compositionCaret = 0;
  Ref<InputCaret> _caret;
};

}  // namespace engine
