/*
 * Asks for a line of text and hands it on once it passes the checks. The setters store the limits
 * and error keys, Build passes them to the field, and a press on the button runs Accept. A refused
 * text opens an error popup and leaves this one open; an accepted one goes to the listeners, then
 * the popup hides. A cancel hides it too and restores the default text.
 */
#include "game/framework/popup/InputTextPopUp.h"

#include "engine/text/RichText.h"
#include "engine/text/Utf16.h"
#include "game/core/define/PopUp.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/text/CountableInputField.h"
#include "game/widgets/text/InputFieldUtility.h"

REGISTER(InputTextPopUp);

void InputTextPopUp::OnInitialization() {
  _okButton->Initialization();
  _inputField->Initialization();
  _okButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { Accept(); });
  OnCancelAsObservable().Subscribe(*this, [this] {
    // Cancel may have begun a plain Hide just before this. This second Hide replaces that
    // animation, so the field is restored at the end, when the popup has faded out, and the player
    // doesn't see the text change.
    Hide({*this, [this] {
            _inputField->SetDefaultValue(_defaultValue);
            _inputField->IsError = false;
          }});
  });
}

void InputTextPopUp::Show() {
  PopUp::Show();
  _okButton->Show();
  _inputField->Show();
}

void InputTextPopUp::Accept() {
  std::string text = _inputField->InputedText;
  // Without the empty check the text is passed on just as it was typed.
  if (_lowLengthErrorKey) text = InputFieldUtility::RegulateStringByInputRule(text);
  if (auto errorKey = ErrorKeyOf(text)) return Common::PopUp().ErrorWithKey(*errorKey).Show();
  _onEditTextSubject.Next(text);
  Hide();
}

std::optional<std::string> InputTextPopUp::ErrorKeyOf(const std::string& text) const {
  if (_inputField->IsError) return Define::PopUp::Input::TextErrorKey;
  if (text.empty() && _lowLengthErrorKey) return _lowLengthErrorKey;
  // With a maximum of 10, 10 units pass and 11 are refused; a character outside the basic plane,
  // such as most emoji, counts as 2. Without SetOverValidation there is no key, so the limit of 0
  // refuses nothing.
  if (engine::Utf16Length(text) > _highTextLength && _highLengthErrorKey) return _highLengthErrorKey;
  return {};
}

InputTextPopUp& InputTextPopUp::SetHeaderText(const std::string& text) {
  _headerText->SetText(text);
  return *this;
}

InputTextPopUp& InputTextPopUp::SetPlaceHolderValue(const std::string& placeHolderValue) {
  _inputField->SetPlaceHolderValue(placeHolderValue);
  return *this;
}

InputTextPopUp& InputTextPopUp::SetDefaultValue(const std::string& defaultValue) {
  _defaultValue = defaultValue;
  _inputField->SetDefaultValue(defaultValue);
  return *this;
}

InputTextPopUp& InputTextPopUp::SetEmptyValidation(const std::string& lowLengthErrorKey) {
  _lowLengthErrorKey = lowLengthErrorKey;
  return *this;
}

InputTextPopUp& InputTextPopUp::SetOverValidation(int characterLimit, int maxCount,
                                                  const std::string& highLengthErrorKey) {
  _highTextLength = maxCount;
  _characterLimit = characterLimit;
  _highLengthErrorKey = highLengthErrorKey;
  return *this;
}

InputTextPopUp& InputTextPopUp::Build() {
  // Call this after the validation setters: the field gets the values as they are now.
  _inputField->SetData(_characterLimit, _highTextLength, _lowLengthErrorKey.has_value());
  return *this;
}
