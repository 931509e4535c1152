#pragma once
#include "game/boot/linkage/DataLinkagePopupBase.h"

// Shows the user id and the issued password until the player says that they are written down.
class DataLinkageInputPasswordConfirmPopup : public DataLinkagePopupBase {
public:
  void OnInitialization() override;
  void OnShow() override;
  void OnHide() override;

  void SetInputPassword(const std::string& password);

private:
  engine::Ref<engine::TextGraphic> _userId, _password;
  engine::Ref<SimpleButton> _okButton;
  FIELDS_ON(DataLinkagePopupBase, _userId, _password, _okButton)
};
