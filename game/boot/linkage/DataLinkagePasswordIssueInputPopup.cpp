#include "game/boot/linkage/DataLinkagePasswordIssueInputPopup.h"

#include "game/boot/linkage/DataLinkageController.h"
#include "game/boot/linkage/DataLinkageInputPasswordConfirmPopup.h"
#include "game/boot/linkage/DataLinkagePopupScreen.h"
#include "game/core/define/Profile.h"
#include "game/net/records/Response.h"

REGISTER(DataLinkagePasswordIssueInputPopup);

const char* DataLinkagePasswordIssueInputPopup::FirstPattern() const {
  return Define::DataLinkage::PasswordFormatPattern;
}

engine::Routine DataLinkagePasswordIssueInputPopup::Send(std::string password, std::string) {
  co_await Controller().Register(password);
  Screen().InputPasswordConfirmPopup->SetInputPassword(password);
  GiveWayTo(Screen().InputPasswordConfirmPopup);
}
