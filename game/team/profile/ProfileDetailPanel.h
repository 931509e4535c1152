/*
 * A panel that spreads one player's profile over its widgets and hands the team part to a nested
 * ProfileTeamPanel. A profile comes in through SetData together with the viewer's own profile and
 * the scout state, while SetScoutButton can change the scout button alone afterwards. Clicks on
 * the edit buttons leave as streams, so the owner of the panel decides what they open.
 */
#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/team/profile/fwd.h"
#include "game/widgets/fwd.h"

// Who a player is: name and epithet, arena ranks, introduction and team.
class ProfileDetailPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void OnShow() override;

  // Without the own profile there is no scouting.
  ProfileDetailPanel& SetData(const ProfileRecord& user, const ProfileRecord& myProfile, bool hasScouted);
  // Takes the whole state of the button, so the caller fills in all three flags of the offer and
  // not just the changed one.
  void SetScoutButton(const ScoutOffer& offer);

  // Only the layout of the own profile has these buttons.
  engine::Stream<> OnClickNameEditButtonAsObservable() const;
  engine::Stream<> OnClickAkaSettingButtonAsObservable() const;
  engine::Stream<> OnClickUserIconButtonAsObservable() const;
  engine::Stream<> OnClickCommentEditButtonAsObservable() const;

private:
  Parts Controls() const;
  void SetUserData(const ProfileRecord& user);
  void ShowRanks(const CorvaneServer::UserProfileResponse& user);

  engine::Ref<ImageLoader> _userIconImage;
  engine::Ref<engine::TextGraphic> _userNameText, _userLvText, _userIdText, _akaText, _commentText;
  engine::Ref<engine::SceneObject> _akaPlate, _noCommentObject;
  engine::Ref<engine::ScrollView> _commentScrollView;
  engine::Ref<ImageLoader> _currentSabbathRankIcon, _maxSabbathRankIcon;
  std::vector<engine::Ref<ImageLoader>> _previousSabbathRankIcons;
  engine::Ref<engine::TextGraphic> _sabbathRankText, _sabbathScoreText;
  engine::Ref<ProfileTeamPanel> _teamPanel;
  // Tied to the layout of the own profile like the streams above, so code that touches them must
  // allow for a layout without them.
  engine::Ref<SimpleButton> _nameEditButton, _akaSettingButton, _userIconEditButton, _commentEditButton;
  engine::Ref<SimpleButton> _userIdCopyButton;
  // The one member that FIELDS_ON below does not list.
  ProfileRecord _userModel;
  FIELDS_ON(SimplePanel, _userIconImage, _userNameText, _userLvText, _userIdText, _akaText, _commentText, _akaPlate,
            _noCommentObject, _commentScrollView, _currentSabbathRankIcon, _maxSabbathRankIcon,
            _previousSabbathRankIcons, _sabbathRankText, _sabbathScoreText, _teamPanel, _nameEditButton,
            _akaSettingButton, _userIconEditButton, _commentEditButton, _userIdCopyButton)
};
