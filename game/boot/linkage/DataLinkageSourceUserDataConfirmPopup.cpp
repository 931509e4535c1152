/*
 * Asks the player to confirm a found account and then completes the takeover. SetUserData fills
 * the labels and keeps what was entered; a tap on OK starts Submit, which hands those values to
 * the controller, hides the popup and reports completion.
 */
#include "game/boot/linkage/DataLinkageSourceUserDataConfirmPopup.h"

#include "engine/text/TextGraphic.h"
#include "game/boot/linkage/DataLinkageController.h"
#include "game/boot/linkage/DataLinkageInputPopup.h"
#include "game/boot/linkage/DataLinkagePopupScreen.h"
#include "game/boot/linkage/DataLinkageSelectMethodPopup.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Profiles.h"
#include "game/net/records/Response.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(DataLinkageSourceUserDataConfirmPopup);

void DataLinkageSourceUserDataConfirmPopup::OnInitialization() {
  OnTap(*_okButton, [this] { engine::Start(*this, Submit()); });
}

void DataLinkageSourceUserDataConfirmPopup::Cancel() {
  // An empty social id means the account was found by user id and password, so Cancel returns to
  // the input popup.
  _socialId.empty() ? GiveWayTo(Screen().InputPopup) : GiveWayTo(Screen().SelectMethodPopup);
}

void DataLinkageSourceUserDataConfirmPopup::SetUserData(const CorvaneServer::UserProfileResponse& profile,
                                                        const std::string& inputUserId,
                                                        const std::string& inputPassword, const std::string& socialId) {
  _userIdText->SetText(profile.UserId);
  _userNameText->SetText(profile.UserName);
  _userLevel->SetText(std::to_string(profile.UserLv));
  _enteredUserId = inputUserId;
  _enteredPassword = inputPassword;
  _socialId = socialId;
}

engine::Routine DataLinkageSourceUserDataConfirmPopup::Submit() {
  // The hold lives as long as the routine, so it spans each wait below.
  Hold lock = Hold::Button(_okButton);
  co_await Controller().Submit(_enteredUserId, _enteredPassword, _socialId);
  // OnHide clears the password, so hiding has to wait until the controller's Submit is done with
  // it.
  Hide();
  co_await GoneAsObservable();
  Hold background = Common::PopUp().HoldBackground();
  co_await Common::PopUp().Info(DataLinkageController::CompletionText).HideCloseButton().ShowAndWait();
}
