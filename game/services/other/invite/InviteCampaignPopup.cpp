/*
 * Shows an invite campaign and lets the player pass the invitation on. SetData writes the texts
 * and rewards and keeps the friend list and the link; the buttons, wired once in OnInitialization,
 * read these at the moment of the tap. A later SetData therefore changes what the buttons do
 * without new subscriptions. Sharing opens an external page, copying ends in a toast, and the
 * friends appear in a second popup.
 */
#include "game/services/other/invite/InviteCampaignPopup.h"

#include "engine/text/TextGraphic.h"
#include "engine/ui/ScrollView.h"
#include "game/core/ClipBoardWrite.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/toast/ToastManager.h"
#include "game/framework/window/WindowBase.h"
#include "game/net/records/Campaigns.h"
#include "game/services/ExternalPage.h"
#include "game/services/FixedCells.h"
#include "game/services/other/OtherPopupScreen.h"
#include "game/services/other/invite/InviteFriendListPopup.h"
#include "game/services/other/invite/InviteRewardItemCell.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(InviteCampaignPopup);

void InviteCampaignPopup::OnInitialization() {
  for (auto& cell : _rewardItemList) cell->Initialization();
  InitializationUis({_confirmFriendsButton, _copyButton, _twitterButton, _lineButton, _facebookButton});
  _confirmFriendsButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { ShowFriends(); });
  _copyButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { CopyLink(); });
  _twitterButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { ExternalPage::Open(_link.TwitterAddress()); });
  _lineButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { ExternalPage::Open(_link.LineAddress()); });
  _facebookButton->OnEnabledClickAsObservable().Subscribe(*this,
                                                          [this] { ExternalPage::Open(_link.FacebookAddress()); });
}

void InviteCampaignPopup::OnShow() {
  ShowUis({_confirmFriendsButton, _copyButton, _twitterButton, _lineButton, _facebookButton});
  // The popup may be shown again, so the place where the player last left the scroll is reset.
  _scrollView->SetVerticalPosition(1);
}

InviteCampaignPopup& InviteCampaignPopup::SetData(const CorvaneServer::InviteCampaignDetailResponse& data) {
  _friendsNumberText->SetText(std::to_string(data.InviteCompletedUserList.size()));
  _navigationText->SetText(data.Procedure);
  _cautionText->SetText(data.Caution);
  FillFixedCells(_rewardItemList, data.RewardList);
  // Copied, because the friends button may be tapped long after the caller's record has gone.
  _friendList = data.InviteCompletedUserList;
  // Comes before the three checks below, which build their addresses from it. With no host an
  // address begins with a path such as /sharer.php, and the "://" of the link itself is escaped to
  // %3A%2F%2F, so it cannot be mistaken for a host.
  _link = InviteLink(data.Tracker);
  // A service that the settings don't name is grey: one copies the link.
  _twitterButton->SetInteractable(InviteLink::HasHost(_link.TwitterAddress()));
  _lineButton->SetInteractable(InviteLink::HasHost(_link.LineAddress()));
  _facebookButton->SetInteractable(InviteLink::HasHost(_link.FacebookAddress()));
  return *this;
}

void InviteCampaignPopup::ShowFriends() {
  // Needs a root window that has an OtherPopupScreen. The list goes in before Show, so that the
  // popup opens filled.
  Common::PopUp().Custom(RootWindow->GetScreen<OtherPopupScreen>()->InviteFriendListPopup).SetData(_friendList).Show();
}

void InviteCampaignPopup::CopyLink() {
  // Takes the unescaped link, as it will be pasted as it stands; the share addresses carry the
  // escaped one.
  ClipBoardWrite::CopyText(_link.Url(), SceneObject());
  Common::Toast().Info(_copiedText);
}
