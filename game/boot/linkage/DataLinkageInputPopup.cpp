#include "game/boot/linkage/DataLinkageInputPopup.h"

#include "game/boot/linkage/DataLinkageController.h"
#include "game/boot/linkage/DataLinkagePopupScreen.h"
#include "game/boot/linkage/DataLinkageSourceUserDataConfirmPopup.h"
#include "game/core/define/Profile.h"
#include "game/net/records/Profiles.h"

REGISTER(DataLinkageInputPopup);

const char* DataLinkageInputPopup::FirstPattern() const { return Define::DataLinkage::UserIdFormatPattern; }

engine::Routine DataLinkageInputPopup::Send(std::string userId, std::string password) {
  DataLinkageController::Profile profile = *co_await Controller().Verify(userId, password);
  Screen().SourceUserDataConfirmPopup->SetUserData(*profile, userId, password, "");
  GiveWayTo(Screen().SourceUserDataConfirmPopup);
}
