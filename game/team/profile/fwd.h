#pragma once
#include <vector>

#include "game/net/records/Profiles.h"

// The classes of this folder; see game/framework/fwd.h.
class AkaKeywordPopup;
class AkaKeywordScroller;
class AkaSettingPopup;
class FavoriteCardSettingPopup;
class MyProfileController;
class MyProfileData;
class MyProfilePanel;
class MyProfilePopupScreen;
class ProfileDetailPanel;
class ProfilePanel;
class ProfileTeamMemberPanel;
class ProfileTeamNonmemberPanel;
class ProfileTeamPanel;
class SelectUserIconPopup;

// To a player without a team. Once sent, the button takes the scout back.
struct ScoutOffer {
  bool IsShown = false, IsEnabled = false, IsSent = false;
};

using ProfileRecord = engine::Rec<CorvaneServer::UserProfileResponse>;
using KeywordRecord = engine::Rec<CorvaneServer::UserProfileKeywordResponse>;
using KeywordRecords = std::vector<KeywordRecord>;
using UserIconRecord = engine::Rec<CorvaneServer::UserProfileUserIconResponse>;
