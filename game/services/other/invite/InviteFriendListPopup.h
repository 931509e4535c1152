/*
 * Declares the popup that lists friends by their profiles. SetData returns the popup, so a caller
 * can fill and show it in one expression.
 */
#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/net/records/fwd.h"

class InviteFriendListScroller;

// Those who have followed the invitation.
class InviteFriendListPopup : public PopUp {
public:
  void OnInitialization() override;
  void OnShow() override;
  InviteFriendListPopup& SetData(const std::vector<engine::Rec<CorvaneServer::UserProfileResponse>>& dataList);

private:
  engine::Ref<engine::TextGraphic> _friendsNumberText;
  engine::Ref<InviteFriendListScroller> _inviteFriendListScroller;
  // Active while the list is empty.
  engine::Ref<engine::SceneObject> _emptyObject;
  FIELDS_ON(PopUp, _friendsNumberText, _inviteFriendListScroller, _emptyObject)
};
