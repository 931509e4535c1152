#include "game/boot/linkage/DataLinkageFormPopupBase.h"

#include "engine/text/Pattern.h"
#include "game/core/define/Profile.h"
#include "game/framework/component/Hold.h"
#include "game/services/WebGlInputField.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/text/LengthCountText.h"

void DataLinkageFormPopupBase::OnInitialization() {
  for (const CheckedField& field : {_firstField, _secondField}) {
    field.Input->Initialization();
    field.Count->Initialization();
    field.Count->Show();
    field.Input->OnChanged().Subscribe(*this, [this] { Check(); });
  }
  OnTap(*_okButton, [this] { engine::Start(*this, SendOnce()); });
}

void DataLinkageFormPopupBase::OnShow() {
  Clear();
  Check();
}

engine::Routine DataLinkageFormPopupBase::SendOnce() {
  Hold lock = Hold::Button(_okButton);
  co_await Send(_firstField.Input->Text(), _secondField.Input->Text());
  co_await GoneAsObservable();
}

void DataLinkageFormPopupBase::Clear() {
  for (const CheckedField& field : {_firstField, _secondField}) field.Input->SetDefaultValue("");
}

void DataLinkageFormPopupBase::Check() {
  auto check = [](const CheckedField& field, const char* pattern) {
    bool isValid = engine::RegexMatch(field.Input->Text(), pattern);
    field.Count->SetCount(field.Input->CurrentTextLength, !isValid);
    return isValid;
  };
  bool isFirstValid = check(_firstField, FirstPattern());
  bool isSecondValid = check(_secondField, Define::DataLinkage::PasswordFormatPattern);
  _okButton->SetInteractable(isFirstValid && isSecondValid &&
                             Agree(_firstField.Input->Text(), _secondField.Input->Text()));
}
