/*
 * Draws the upper part of a profile, with user data, epithet, introduction and ranks, and hands
 * the team part to _teamPanel. SetData redraws everything from the record it is given and keeps
 * that record for the copy button. The edit buttons do nothing here: their clicks go out as
 * streams, and the owner decides what they open.
 */
#include "game/team/profile/ProfileDetailPanel.h"

#include "engine/text/TextGraphic.h"
#include "engine/ui/ScrollView.h"
#include "game/core/ClipBoardWrite.h"
#include "game/core/define/DisplayName.h"
#include "game/net/records/Arena.h"
#include "game/net/records/Profiles.h"
#include "game/team/profile/ProfileTeamPanel.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(ProfileDetailPanel);

namespace {

// Rank icons are not among Controls(), so they are initialized here at each draw. A rank without
// an asset name hides its icon.
void ShowRankEmblem(ImageLoader& icon, const engine::Rec<CorvaneServer::SabbathRankResponse>& rank) {
  icon.Initialization();
  icon.SetVisible(!rank->SabbathRankAssetName.empty());
  icon.Load(rank->SabbathRankAssetName);
}

}  // namespace

// One list serves both initialization and showing, so a control added here gets both.
ComponentUiBase::Parts ProfileDetailPanel::Controls() const {
  return {_nameEditButton, _akaSettingButton, _userIconEditButton, _commentEditButton, _userIdCopyButton, _teamPanel};
}

void ProfileDetailPanel::OnInitialization() {
  InitializationUis(Controls());
  // The id is read at the click, so the button copies that of the user drawn last. SetData must
  // have run before.
  _userIdCopyButton->OnClickAsObservable().Subscribe(
      *this, [this] { ClipBoardWrite::CopyText(_userModel->UserId, SceneObject()); });
}

void ProfileDetailPanel::OnShow() { ShowUis(Controls()); }

ProfileDetailPanel& ProfileDetailPanel::SetData(const ProfileRecord& user, const ProfileRecord& myProfile,
                                                bool hasScouted) {
  SetUserData(user);
  ShowRanks(*user);
  _teamPanel->SetData(user, myProfile, hasScouted);
  return *this;
}

void ProfileDetailPanel::SetUserData(const ProfileRecord& user) {
  _userModel = user;
  _userIconImage->Load(user->UserIconAssetName);
  _userNameText->SetText(user->UserName);
  _userLvText->SetText(std::to_string(user->UserLv));
  _userIdText->SetText(user->UserId);
  _akaText->SetText(Define::DisplayAka(user));
  // Tests the composed text rather than the keywords, so the plate shows just when there is
  // something written on it.
  _akaPlate->SetActive(!_akaText->Text().empty());
  _commentText->SetText(user->UserIntroduction);
  _noCommentObject->SetActive(user->UserIntroduction.empty());
  // Resets the scrolling, so a new text does not open where the previous one was left.
  _commentScrollView->SetVerticalPosition(1);
}

void ProfileDetailPanel::ShowRanks(const CorvaneServer::UserProfileResponse& user) {
  ShowRankEmblem(*_currentSabbathRankIcon, user.SabbathRank);
  _sabbathRankText->SetText(user.SabbathRank->RankName);
  _sabbathScoreText->SetText(std::to_string(user.SabbathRank->Score));
  ShowRankEmblem(*_maxSabbathRankIcon, user.SabbathRecord->MaxRank);
  // Works on a copy, so the resize leaves the record alone. The list is fitted to the icons: with
  // three icons, two ranks gain one default entry, and five are cut to the first three. Without
  // the padding, a surplus icon would keep the rank of the profile drawn before.
  auto previous = user.SabbathRecord->PreviousRankList;
  previous.resize(_previousSabbathRankIcons.size());
  for (size_t i = 0; i < previous.size(); i++) ShowRankEmblem(*_previousSabbathRankIcons[i], previous[i]);
}

// Passed straight to the team panel, which owns the scout button.
void ProfileDetailPanel::SetScoutButton(const ScoutOffer& offer) { _teamPanel->SetScoutButton(offer); }

engine::Stream<> ProfileDetailPanel::OnClickNameEditButtonAsObservable() const {
  return _nameEditButton->OnClickAsObservable();
}

engine::Stream<> ProfileDetailPanel::OnClickAkaSettingButtonAsObservable() const {
  return _akaSettingButton->OnClickAsObservable();
}

engine::Stream<> ProfileDetailPanel::OnClickUserIconButtonAsObservable() const {
  return _userIconEditButton->OnClickAsObservable();
}

engine::Stream<> ProfileDetailPanel::OnClickCommentEditButtonAsObservable() const {
  return _commentEditButton->OnClickAsObservable();
}
