#pragma once
#include "game/framework/popup/PopUp.h"

class WebGlInputField;

// Asks once for the year and month of birth, by which the server limits what is spent in a month.
class PaymentBirthdayInputPopup : public PopUp {
public:
  struct Birthday {
    int Year, Month;
  };
  // None unless it is a month from 1900 up to the present one.
  static std::optional<Birthday> Parse(const std::string& year, const std::string& month);

  void OnInitialization() override;
  void OnShow() override;

private:
  std::optional<Birthday> Entered() const;
  void JudgeYear();
  // When it is written: a click on OK ends that, and counts.
  void JudgeMonth();
  engine::Routine Register(Birthday birthday);

  engine::Ref<WebGlInputField> _yearInputField;
  engine::Ref<LengthCountText> _yearInputTextCount;
  engine::Ref<WebGlInputField> _monthInputField;
  engine::Ref<LengthCountText> _monthInputTextCount;
  engine::Ref<SimpleButton> _okButton;
  FIELDS_ON(PopUp, _yearInputField, _yearInputTextCount, _monthInputField, _monthInputTextCount, _okButton)
};
