#pragma once
#include "engine/ui/InputField.h"

// The text field of the game. Without a limit of its own it takes 20 characters.
class WebGlInputField : public engine::InputField {
public:
  int CurrentTextLength = 0;  // in 16-bit units

  virtual void Initialization();
  virtual void SetDefaultValue(const std::string& defaultValue);
  // Nothing when the placeholder is no plain label.
  void SetPlaceHolderValue(const std::string& placeHolderValue);

  engine::Stream<> OnClickEnterWithCtrlAsObservable() const { return _onClickEnterWithCtrl; }
  void OnClickEnterWithCtrl() override { _onClickEnterWithCtrl.Next(); }

private:
  std::string _defaultValue;
  engine::Subject<> _onClickEnterWithCtrl;
  FIELDS_ON(InputField)
};
