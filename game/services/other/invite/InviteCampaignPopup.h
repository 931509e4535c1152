/*
 * Declares the popup of an invite campaign. Call SetData before Show: the link and the friend list
 * start out empty, and SetData is what turns the share buttons on or off.
 */
#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/net/records/fwd.h"
#include "game/services/other/invite/InviteLink.h"

class InviteRewardItemCell;

class InviteCampaignPopup : public PopUp {
public:
  void OnInitialization() override;
  void OnShow() override;
  InviteCampaignPopup& SetData(const CorvaneServer::InviteCampaignDetailResponse& data);

private:
  void ShowFriends();
  void CopyLink();

  engine::Ref<engine::TextGraphic> _friendsNumberText, _navigationText, _cautionText;
  engine::Ref<SimpleButton> _confirmFriendsButton, _copyButton, _twitterButton, _lineButton, _facebookButton;
  /* These cells exist before the data does; SetData fills them. */
  std::vector<engine::Ref<InviteRewardItemCell>> _rewardItemList;
  engine::Ref<engine::ScrollView> _scrollView;
  std::string _copiedText;
  InviteLink _link;
  /* Kept for the friend list popup. Like _link it comes from SetData, so neither is listed in
     FIELDS_ON. */
  std::vector<engine::Rec<CorvaneServer::UserProfileResponse>> _friendList;
  FIELDS_ON(PopUp, _friendsNumberText, _confirmFriendsButton, _navigationText, _cautionText, _copyButton,
            _twitterButton, _lineButton, _facebookButton, _rewardItemList, _scrollView, _copiedText)
};
