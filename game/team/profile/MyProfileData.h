#pragma once
#include "game/card/core/ICardListData.h"
#include "game/framework/component/DataBase.h"
#include "game/net/records/Profiles.h"
#include "game/team/profile/fwd.h"

// The own profile, and what the player owns to change it with.
class MyProfileData : public DataBase, public ICardListData {
public:
  // Changed in place and announced once the server has taken a change.
  engine::Rx<engine::Rec<CorvaneServer::UserProfileGetResponse>> MyProfile;
  // Each answer opens the popup that chooses from it.
  engine::Rx<std::vector<engine::Rec<CorvaneServer::UserProfileKeywordListResponse>>> KeywordList;
  engine::Rx<engine::Rec<CorvaneServer::UserProfileGetUserProfileIconListResponse>> MyProfileIcon;

  const ProfileRecord& Profile() const { return MyProfile.Value()->UserProfile; }
  FIELDS_ON(DataBase)
};
