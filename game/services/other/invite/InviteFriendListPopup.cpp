/*
 * Shows the invited friends as a number and a list, and brings up another object when there are
 * none.
 */
#include "game/services/other/invite/InviteFriendListPopup.h"

#include "engine/text/TextGraphic.h"
#include "game/services/other/invite/InviteFriendListScroller.h"

REGISTER(InviteFriendListPopup);

void InviteFriendListPopup::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_inviteFriendListScroller});
}

void InviteFriendListPopup::OnShow() { _inviteFriendListScroller->Show(); }

InviteFriendListPopup& InviteFriendListPopup::SetData(
    const std::vector<engine::Rec<CorvaneServer::UserProfileResponse>>& dataList) {
  _friendsNumberText->SetText(std::to_string(dataList.size()));
  // Set in both directions, since the popup can be filled again: no friends switch it on, three
  // switch it off.
  _emptyObject->SetActive(dataList.empty());
  _inviteFriendListScroller->SetData(dataList);
  return *this;
}
