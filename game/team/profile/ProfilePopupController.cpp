/*
 * Passes the questions of the profile popups on to two APIs, one for profiles and one for teams.
 * Each method returns the call itself, so the caller subscribes and handles refusals.
 */
#include "game/team/profile/ProfilePopupController.h"

#include "engine/math/Numbers.h"
#include "game/core/LogUtility.h"
#include "game/net/records/Profiles.h"
#include "game/net/records/Teams.h"

REGISTER(ProfilePopupController);

engine::Stream<engine::Rec<CorvaneServer::UserProfileGetResponse>> ProfilePopupController::GetUserProfile(
    const std::string& userId) {
  // The request takes a number though ids travel as strings here: "42" is sent as 42.
  if (std::optional<int> number = engine::ParseInt(userId)) return _myProfileApi.GetUserProfile({*number});
  LogUtility::LogError("userIdのParseに失敗しました");
  // Nothing else holds this Subject, so no value can come through it. The caller still gets a
  // stream that it can subscribe to as usual.
  return engine::Subject<engine::Rec<CorvaneServer::UserProfileGetResponse>>();
}

ApiCall<CorvaneServer::UserProfileGetResponse> ProfilePopupController::GetMyProfile() {
  return _myProfileApi.GetMyProfile();
}

ApiCall<CorvaneServer::TeamTeamSearchResponse> ProfilePopupController::GetTeam(const std::string& teamId) {
  return _teamApi.TeamSearchGetTeamList({.TeamId = teamId});
}

ApiCall<> ProfilePopupController::ScoutSend(const std::string& userId) { return _teamApi.ScoutSend({userId}); }

ApiCall<> ProfilePopupController::ScoutCancel(const std::string& userId) { return _teamApi.ScoutCancel({userId}); }

ApiCall<CorvaneServer::TeamResponse> ProfilePopupController::JoinOfferSend(const std::string& teamId) {
  return _teamApi.JoinOfferSend({teamId});
}

ApiCall<> ProfilePopupController::JoinOfferCancel(const std::string& teamId) {
  return _teamApi.JoinOfferCancel({teamId});
}
