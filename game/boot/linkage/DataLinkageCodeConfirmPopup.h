#pragma once
#include "game/boot/linkage/DataLinkagePopupBase.h"
#include "game/boot/linkage/DataLinkagePopupScreen.h"

// Explains the password before it is issued or typed.
class DataLinkageCodeConfirmPopup : public DataLinkagePopupBase {
public:
  void OnInitialization() override;

  // Chooses the explanation, and the popup that follows it.
  DataLinkageCodeConfirmPopup& SetPopupTypeKind(DataLinkagePopupScreen::PopupTypeKind kind);

private:
  engine::Ref<SimpleButton> _okButton;
  engine::Ref<engine::SceneObject> _verificationIssueTextObject, _verificationInputTextObject;
  engine::Ref<DataLinkagePopupBase> _nextPopup;
  FIELDS_ON(DataLinkagePopupBase, _okButton, _verificationIssueTextObject, _verificationInputTextObject)
};
