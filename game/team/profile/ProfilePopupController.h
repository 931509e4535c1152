#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/net/ApiCall.h"
#include "game/team/TeamApi.h"
#include "game/team/profile/MyProfileApi.h"

// What the profile popups of players and teams ask, on whatever screen they stand. It keeps nothing.
class ProfilePopupController : public ControllerBase {
public:
  // Logs an id that is no number, and never speaks then.
  engine::Stream<engine::Rec<CorvaneServer::UserProfileGetResponse>> GetUserProfile(const std::string& userId);
  ApiCall<CorvaneServer::UserProfileGetResponse> GetMyProfile();
  // The list is empty when there is no such team.
  ApiCall<CorvaneServer::TeamTeamSearchResponse> GetTeam(const std::string& teamId);

  ApiCall<> ScoutSend(const std::string& userId);
  ApiCall<> ScoutCancel(const std::string& userId);
  ApiCall<CorvaneServer::TeamResponse> JoinOfferSend(const std::string& teamId);
  ApiCall<> JoinOfferCancel(const std::string& teamId);

private:
  MyProfileApi _myProfileApi;
  TeamApi _teamApi;
  FIELDS_ON(ControllerBase)
};
