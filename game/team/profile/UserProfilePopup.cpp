/*
 * Shows another player's profile in a popup that every screen can open through PopUpManager. Given
 * a record, it is filled at once and the caller shows it; given an id, a routine fetches both
 * profiles, fills the popup and shows it itself. One popup instance serves both ways.
 */
#include "game/team/profile/UserProfilePopup.h"

#include "game/framework/Common.h"
#include "game/framework/popup/CommonPopUpScreen.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Profiles.h"
#include "game/team/profile/ProfileDetailPanel.h"
#include "game/team/profile/ProfilePanel.h"
#include "game/team/profile/ProfilePopupController.h"

REGISTER(UserProfilePopup);

void UserProfilePopup::OnInitialization() { SetParentAndRootAndInitializationUis(*this, {_profilePanel}); }

void UserProfilePopup::OnShow() { _profilePanel->Show(); }

void UserProfilePopup::OnHide() { _profilePanel->Hide(); }

UserProfilePopup& UserProfilePopup::SetData(const ProfileRecord& user, const ProfileRecord& myProfile,
                                            bool hasScouted) {
  _profilePanel->SetData(user, myProfile, hasScouted);
  return *this;
}

UserProfilePopup& UserProfilePopup::SetScoutButton(const ScoutOffer& offer) {
  _profilePanel->DetailPanel().SetScoutButton(offer);
  return *this;
}

// It gets on the stack with its data, so that a failed call leaves no mask behind.
engine::Routine UserProfilePopup::ShowOnArrival(std::string userId) {
  engine::Ref<ProfilePopupController> controller = Common::PopUp().ProfilePopupController();
  auto user = co_await controller->GetUserProfile(userId);
  // Without a profile there is nothing to show, so the popup stays closed and the own profile is
  // not asked for.
  if (!user) co_return;
  // The own profile decides whether the viewer may scout, so it must be here before SetData.
  auto mine = co_await controller->GetMyProfile();
  SetData((*user)->UserProfile, mine->UserProfile, (*user)->HasScouted);
  Common::PopUp().Custom(engine::Ref<UserProfilePopup>(*this)).Show();
}

UserProfilePopup& PopUpManager::UserProfile(const ProfileRecord& data) {
  // The empty own profile and false leave out scouting. This only prepares the popup; the caller
  // still has to call Show.
  return SetLayer(CommonPopUp()->UserProfilePopup).SetData(data, {}, false);
}

UserProfilePopup& PopUpManager::UserProfile(const std::string& userId) {
  UserProfilePopup& popup = *CommonPopUp()->UserProfilePopup;
  // Ends the fetch of an earlier request, whose late reply could otherwise fill the popup with the
  // wrong player.
  popup._arrival.Stop();
  // The routine takes the id by value, so it keeps its own copy when the caller's string is gone.
  popup._arrival = engine::Start(popup, popup.ShowOnArrival(userId));
  return popup;
}
