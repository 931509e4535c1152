#pragma once
#include <optional>

#include "game/framework/popup/PopUp.h"

// Asks for one line of text. Set it up, call Build, listen to EditTextObservable, then open it.
class InputTextPopUp : public PopUp {
public:
  using PopUp::Show;
  void OnInitialization() override;
  void Show() override;

  InputTextPopUp& SetHeaderText(const std::string& text);
  InputTextPopUp& SetPlaceHolderValue(const std::string& placeHolderValue);
  // Also what a cancel puts back.
  InputTextPopUp& SetDefaultValue(const std::string& defaultValue);
  // Refuses an empty text with the error text of that key. Blanks at its ends don't count.
  InputTextPopUp& SetEmptyValidation(const std::string& lowLengthErrorKey);
  // Lengths in 16-bit units: what the field takes at all, and what is accepted.
  InputTextPopUp& SetOverValidation(int characterLimit, int maxCount, const std::string& highLengthErrorKey);
  InputTextPopUp& Build();
  // Accepted texts.
  engine::Stream<std::string> EditTextObservable() const { return _onEditTextSubject; }

private:
  void Accept();
  // The key of what is wrong with the text, if anything.
  std::optional<std::string> ErrorKeyOf(const std::string& text) const;

  engine::Ref<engine::RichText> _headerText;
  engine::Ref<SimpleButton> _okButton;
  engine::Ref<CountableInputField> _inputField;
  engine::Subject<std::string> _onEditTextSubject;
  std::optional<std::string> _lowLengthErrorKey;   // set: an empty text is refused
  std::optional<std::string> _highLengthErrorKey;  // set: a text longer than this is refused
  int _highTextLength = 0;
  std::string _defaultValue;
  int _characterLimit = 0;
  FIELDS_ON(PopUp, _headerText, _okButton, _inputField)
};
