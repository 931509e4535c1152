#pragma once
#include <functional>

#include "game/card/fwd.h"
#include "game/framework/component/ControllerBase.h"
#include "game/net/ApiCall.h"
#include "game/team/profile/MyProfileApi.h"
#include "game/team/profile/fwd.h"

// The server answers a change with no record, so the held profile is changed alike once the answer is there.
class MyProfileController : public ControllerBase {
public:
  ApiCall<CorvaneServer::UserProfileGetResponse> GetMyProfile();
  void GetKeywordList();
  void GetMyProfileIconList();

  void ExecuteSetAka(const KeywordRecords& akaList);
  void ExecuteRemoveAka(CorvaneServer::UserProfileKeywordKind keywordKind);
  ApiCall<> ExecuteSetFavoriteCard(const CardRecord& card);
  void ExecuteSetIntroduction(const std::string& comment);
  void ExecuteSetUserName(const std::string& text);
  void ExecuteSetProfileIcon(const UserIconRecord& icon);

private:
  using Change = std::function<void(CorvaneServer::UserProfileResponse&)>;

  ApiCall<> Republish(const ApiCall<>& call, Change change);
  MyProfileData& Data() const;

  MyProfileApi _api;
  FIELDS_ON(ControllerBase)
};
