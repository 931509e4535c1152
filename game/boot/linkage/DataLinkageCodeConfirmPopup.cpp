#include "game/boot/linkage/DataLinkageCodeConfirmPopup.h"

#include "game/boot/linkage/DataLinkageInputPopup.h"
#include "game/boot/linkage/DataLinkagePasswordIssueInputPopup.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(DataLinkageCodeConfirmPopup);

void DataLinkageCodeConfirmPopup::OnInitialization() {
  OnTap(*_okButton, [this] { GiveWayTo(_nextPopup); });
}

DataLinkageCodeConfirmPopup& DataLinkageCodeConfirmPopup::SetPopupTypeKind(DataLinkagePopupScreen::PopupTypeKind kind) {
  bool issues = kind == DataLinkagePopupScreen::PopupTypeKind::Register;
  _verificationIssueTextObject->SetActive(issues);
  _verificationInputTextObject->SetActive(!issues);
  _nextPopup = issues ? engine::Ref<DataLinkagePopupBase>(Screen().PasswordIssueInputPopup)
                      : engine::Ref<DataLinkagePopupBase>(Screen().InputPopup);
  return *this;
}
