/*
 * Turns the profile operations into posts to the server, one action per method. It keeps no state
 * and does not look at the answers: the ApiCall goes back to the caller, here MyProfileController,
 * which decides what to do with the result. Requests are passed on exactly as the caller built
 * them.
 */
#include "game/team/profile/MyProfileApi.h"

#include "game/core/define/Api.h"
#include "game/net/records/Profiles.h"

// Takes no request, since it asks for the player's own profile. GetUserProfile names its user in
// the request, and both answer with the same record type.
ApiCall<CorvaneServer::UserProfileGetResponse> MyProfileApi::GetMyProfile() const {
  return Server().Post(Define::Api::UserProfileAction::GetMyProfile);
}

ApiCall<CorvaneServer::UserProfileGetResponse> MyProfileApi::GetUserProfile(
    const CorvaneServer::UserProfileGetRequest& request) const {
  return Server().Post(Define::Api::UserProfileAction::GetUserProfile, request);
}

ApiCall<CorvaneServer::UserProfileGetKeywordListResponse> MyProfileApi::GetKeywordList() const {
  return Server().Post(Define::Api::UserProfileAction::GetKeywordList);
}

ApiCall<CorvaneServer::UserProfileGetUserProfileIconListResponse> MyProfileApi::GetMyProfileIconList() const {
  return Server().Post(Define::Api::UserProfileAction::GetMyProfileIconList);
}

// Like the other Execute calls, it answers without a record, so the caller must bring its own copy
// of the profile up to date.
ApiCall<> MyProfileApi::ExecuteSetAka(const CorvaneServer::UserProfileExecuteSetAkaRequest& request) const {
  return Server().Post(Define::Api::UserProfileAction::ExecuteSetAka, request);
}

ApiCall<> MyProfileApi::ExecuteRemoveAka(const CorvaneServer::UserProfileExecuteRemoveAkaRequest& request) const {
  return Server().Post(Define::Api::UserProfileAction::ExecuteRemoveAka, request);
}

ApiCall<> MyProfileApi::ExecuteSetFavoriteCard(
    const CorvaneServer::UserProfileExecuteSetFavoriteCardRequest& request) const {
  return Server().Post(Define::Api::UserProfileAction::ExecuteSetFavoriteCard, request);
}

ApiCall<> MyProfileApi::ExecuteSetIntroduction(
    const CorvaneServer::UserProfileExecuteSetIntroductionRequest& request) const {
  return Server().Post(Define::Api::UserProfileAction::ExecuteSetIntroduction, request);
}

ApiCall<> MyProfileApi::ExecuteSetProfileIcon(
    const CorvaneServer::UserProfileExecuteSetProfileIconRequest& request) const {
  return Server().Post(Define::Api::UserProfileAction::ExecuteSetProfileIcon, request);
}

ApiCall<> MyProfileApi::ExecuteSetUserName(const CorvaneServer::UserProfileExecuteSetUserNameRequest& request) const {
  return Server().Post(Define::Api::UserProfileAction::ExecuteSetUserName, request);
}
