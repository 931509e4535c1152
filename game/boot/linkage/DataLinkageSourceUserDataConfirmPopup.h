#pragma once
#include "game/boot/linkage/DataLinkagePopupBase.h"
#include "game/net/records/fwd.h"

// Shows the account that the server has found, and takes it over.
class DataLinkageSourceUserDataConfirmPopup : public DataLinkagePopupBase {
public:
  void OnInitialization() override;
  void OnHide() override { _enteredPassword.clear(); }
  // Back to the popup that found the account.
  void Cancel() override;

  // With either the password or the social id.
  void SetUserData(const CorvaneServer::UserProfileResponse& profile, const std::string& inputUserId,
                   const std::string& inputPassword, const std::string& socialId);

private:
  engine::Routine Submit();

  engine::Ref<engine::TextGraphic> _userIdText, _userNameText, _userLevel;
  engine::Ref<SimpleButton> _okButton;
  std::string _enteredUserId, _enteredPassword, _socialId;
  FIELDS_ON(DataLinkagePopupBase, _userIdText, _userNameText, _userLevel, _okButton)
};
