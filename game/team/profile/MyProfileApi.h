/*
 * Declares the server calls for reading profiles and changing the player's own, with a typed
 * answer for the reads.
 */
#pragma once
#include "game/net/ApiBase.h"

class MyProfileApi : public ApiBase {
public:
  ApiCall<CorvaneServer::UserProfileGetResponse> GetMyProfile() const;
  ApiCall<CorvaneServer::UserProfileGetResponse> GetUserProfile(
      const CorvaneServer::UserProfileGetRequest& request) const;
  ApiCall<CorvaneServer::UserProfileGetKeywordListResponse> GetKeywordList() const;
  ApiCall<CorvaneServer::UserProfileGetUserProfileIconListResponse> GetMyProfileIconList() const;

  /* The changes return ApiCall<>, which carries no data. Completion or failure is all that a
     caller learns, so it must keep what it sent if it wants to show it. */
  ApiCall<> ExecuteSetAka(const CorvaneServer::UserProfileExecuteSetAkaRequest& request) const;
  ApiCall<> ExecuteRemoveAka(const CorvaneServer::UserProfileExecuteRemoveAkaRequest& request) const;
  ApiCall<> ExecuteSetFavoriteCard(const CorvaneServer::UserProfileExecuteSetFavoriteCardRequest& request) const;
  ApiCall<> ExecuteSetIntroduction(const CorvaneServer::UserProfileExecuteSetIntroductionRequest& request) const;
  ApiCall<> ExecuteSetProfileIcon(const CorvaneServer::UserProfileExecuteSetProfileIconRequest& request) const;
  ApiCall<> ExecuteSetUserName(const CorvaneServer::UserProfileExecuteSetUserNameRequest& request) const;
};
