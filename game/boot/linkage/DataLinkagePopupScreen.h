#pragma once
#include "game/framework/window/ScreenBase.h"

class DataLinkageCodeConfirmPopup;
class DataLinkageInputPasswordConfirmPopup;
class DataLinkageInputPopup;
class DataLinkagePasswordIssueInputPopup;
class DataLinkageSelectMethodPopup;
class DataLinkageSourceUserDataConfirmPopup;

// The popups that move an account to another device. Each field names a template until the screen has made the popup
// from it, one a frame.
class DataLinkagePopupScreen : public ScreenBase {
public:
  enum class PopupTypeKind {
    Register = 1,  // on the old device
    Submit = 2,    // on the new one
  };

  engine::Ref<DataLinkageSelectMethodPopup> SelectMethodPopup;
  engine::Ref<DataLinkageCodeConfirmPopup> CodeConfirmPopup;
  engine::Ref<DataLinkageInputPopup> InputPopup;
  engine::Ref<DataLinkageSourceUserDataConfirmPopup> SourceUserDataConfirmPopup;
  engine::Ref<DataLinkagePasswordIssueInputPopup> PasswordIssueInputPopup;
  engine::Ref<DataLinkageInputPasswordConfirmPopup> InputPasswordConfirmPopup;

  // Ready when all are made.
  void OnInitialization() override;
  // Shows the choice of methods, once it is ready. `isRegistered` says that the account is linked to the platform. It
  // counts the first time only: from then on the popup knows better than the window's old answer.
  void Open(PopupTypeKind kind, bool isRegistered = false);

private:
  bool _wasOpened = false;
  FIELDS_ON(ScreenBase, SelectMethodPopup, CodeConfirmPopup, InputPopup, SourceUserDataConfirmPopup,
            PasswordIssueInputPopup, InputPasswordConfirmPopup)
};
