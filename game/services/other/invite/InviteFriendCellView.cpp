/*
 * Writes one friend's profile into a list cell and ties a tap on the face to that profile. The
 * list may later give the same cell to another friend, so a fill has to replace all that the last
 * one left.
 */
#include "game/services/other/invite/InviteFriendCellView.h"

#include "engine/text/TextGraphic.h"
#include "game/core/define/DisplayName.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Arena.h"
#include "game/net/records/Profiles.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(InviteFriendCellView);

void InviteFriendCellView::SetData(const engine::Rec<CorvaneServer::UserProfileResponse>& user) {
  _userIcon->SetAnimation(false).Load(user->UserIconAssetName);
  // The profile must carry a SabbathRank, both here and for the score.
  _rankIcon->SetAnimation(false).Load(user->SabbathRank->SabbathRankAssetName);
  _lvText->SetText(std::to_string(user->UserLv));
  _nameText->SetText(user->UserName);
  _akaText->SetText(Define::DisplayAka(user));
  _scoreText->SetText(std::to_string(user->SabbathRank->Score));
  _userIconButton->Initialization();
  _userIconButton->Show();
  // The slot holds one subscription, so a refilled cell does not also open the former friend's
  // profile. The lambda copies the id and does not depend on the record.
  _clickUserIconDisposable.Subscribe(_userIconButton->OnEnabledClickAsObservable(), *this,
                                     [userId = user->UserId] { Common::PopUp().UserProfile(userId); });
}
