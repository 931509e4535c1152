/*
 * Takes a year and a month of birth, allows OK only while they form a valid month, and registers
 * them after a confirmation. Every judgement goes through Entered, which parses both fields
 * afresh, so the fields are the only state. A click starts Register, which asks the player, calls
 * the server through the shop window's controller and then closes the popup.
 */
#include "game/shop/payment/PaymentBirthdayInputPopup.h"

#include "engine/files/DateTime.h"
#include "engine/math/Numbers.h"
#include "game/core/StringExtensions.h"
#include "game/core/define/Payment.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/services/WebGlInputField.h"
#include "game/shop/ShopWindow.h"
#include "game/shop/payment/PaymentController.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/text/LengthCountText.h"

REGISTER(PaymentBirthdayInputPopup);

std::optional<PaymentBirthdayInputPopup::Birthday> PaymentBirthdayInputPopup::Parse(const std::string& year,
                                                                                    const std::string& month) {
  namespace Bounds = Define::Payment;
  // Text that is no number becomes 0, which lies below the lowest year, so an empty field needs no
  // test of its own.
  Birthday birthday{engine::ParseInt(year).value_or(0), engine::ParseInt(month).value_or(0)};
  engine::DateTime now = engine::DateTime::Now();
  // The pairs compare the year first and the month only within the same year: if it is May 2024,
  // 2023/12 passes and 2024/6 does not.
  bool isSafe = birthday.Year >= Bounds::MinBirthdayYearValue && birthday.Month >= Bounds::MinBirthdayMonthValue &&
                birthday.Month <= Bounds::MaxBirthdayMonthValue &&
                std::pair(birthday.Year, birthday.Month) <= std::pair(now.Year(), now.Month());
  return isSafe ? std::optional(birthday) : std::nullopt;
}

void PaymentBirthdayInputPopup::OnInitialization() {
  InitializationUis({_yearInputTextCount, _monthInputTextCount, _okButton});
  _yearInputField->Initialization();
  _monthInputField->Initialization();
  // The month waits for the end of the edit because JudgeMonth pads it: done at each key, "1"
  // would become "01" before "12" could be typed.
  _yearInputField->OnChanged().Subscribe(*this, [this] { JudgeYear(); });
  _monthInputField->OnEndEdit().Subscribe(*this, [this] { JudgeMonth(); });
  _okButton->OnEnabledClickAsObservable().Subscribe(*this, [this] {
    if (auto birthday = Entered()) engine::Start(*this, Register(*birthday));
  });
}

void PaymentBirthdayInputPopup::OnShow() {
  _yearInputField->SetDefaultValue("");
  _monthInputField->SetDefaultValue("");
  ShowUis({_yearInputTextCount, _monthInputTextCount, _okButton});
  // Both fields have just been emptied, so this also disables OK until something valid is entered.
  JudgeYear();
  JudgeMonth();
}

std::optional<PaymentBirthdayInputPopup::Birthday> PaymentBirthdayInputPopup::Entered() const {
  return Parse(_yearInputField->Text(), _monthInputField->Text());
}

void PaymentBirthdayInputPopup::JudgeYear() {
  int length = _yearInputField->CurrentTextLength;
  _yearInputTextCount->SetCount(length, length < _yearInputField->CharacterLimit());
  _okButton->SetInteractable(Entered().has_value());
}

void PaymentBirthdayInputPopup::JudgeMonth() {
  std::string month = _monthInputField->Text();
  // A single digit from 1 to 9 gets a leading zero, "7" becoming "07"; a lone "0" stays. It comes
  // before the count below, which thus includes the zero.
  if (month.size() == 1 && month >= "1" && month <= "9") _monthInputField->SetText("0" + month);
  _monthInputTextCount->SetCount(_monthInputField->CurrentTextLength);
  _okButton->SetInteractable(Entered().has_value());
}

// The birthday is taken by value, because the routine goes on after the click handler's own copy
// is gone.
engine::Routine PaymentBirthdayInputPopup::Register(Birthday birthday) {
  constexpr float width = 600;
  // Holds the OK button until the routine ends, on the early return too, so that a second click
  // cannot register again meanwhile.
  Hold lock = Hold::Button(_okButton);
  std::string text =
      StringExtensions::Replace(Define::Payment::BirthdayConfirmTextFormat, "{0}", std::to_string(birthday.Year));
  text = StringExtensions::Replace(text, "{1}", std::to_string(birthday.Month));
  // A refusal leaves the popup open with its entries, to be corrected.
  if (!co_await Common::PopUp().Select(text).SetWidth(width).Ask()) co_return;
  co_await ShopWindow::Of(*this).PaymentController().SetPaymentRegisterDayOfBirth(birthday.Year, birthday.Month);
  Hide();
}
