#pragma once
#include "game/framework/component/DataBase.h"
#include "game/net/records/Profiles.h"
#include "game/net/records/Teams.h"
#include "game/net/records/fwd.h"

// The last answer of each kind, and what follows from them. Each visit of the team's top begins with a new one.
class TeamData : public DataBase {
public:
  template <class T>
  using Answer = engine::Rx<engine::Rec<T>>;

  Answer<CorvaneServer::TeamResponse> TeamResponse;
  Answer<CorvaneServer::TeamProfileResponse> TeamProfileResponse;
  Answer<CorvaneServer::TeamTeamGetUserListResponse> TeamTeamGetUserListResponse;
  Answer<CorvaneServer::TeamIconResponse> SelectingTeamIconId;  // absent without a pick
  Answer<CorvaneServer::TeamJoinOfferGetUserListResponse> TeamJoinOfferGetUserListResponse;
  Answer<CorvaneServer::TeamJoinOfferGetTeamListResponse> TeamJoinOfferGetTeamListResponse;
  Answer<CorvaneServer::TeamScoutGetUserListResponse> TeamScoutGetUserListResponse;
  Answer<CorvaneServer::TeamScoutGetTeamListResponse> TeamScoutGetTeamListResponse;
  Answer<CorvaneServer::TeamUserSearchResponse> TeamUserSearchResponse;
  Answer<CorvaneServer::TeamTeamSearchResponse> TeamTeamSearchResponse;
  Answer<CorvaneServer::UserProfileResponse> MyProfileResponse;
  CorvaneServer::TeamRoleKind MyRole{};
  int CurrentMemberCount = 0;
  int MaxMemberCount = 0;
  int MaxViceCaptainCount = 0;

  // The present answer, if there is one, and all that follow.
  template <class T>
  static engine::Stream<engine::Rec<T>> Arrivals(const Answer<T>& answer) {
    return answer.Where([](const engine::Rec<T>& record) { return record.Has(); });
  }

  void OnInitialization() override;

  const CorvaneServer::UserProfileTeamInfoResponse& MyTeam() const { return *MyProfileResponse.Value()->Team; }
  bool HasTeam() const { return !MyTeam().TeamId.empty(); }
  bool IsOfficer() const { return HasTeam() && MyRole != CorvaneServer::TeamRoleKind::Member; }
  bool IsRaidRunning() const;

  // Each takes that player out of one list and announces the list anew.
  void RemoveMember(const std::string& userId);
  void RemoveApplicant(const std::string& userId);
  void RemoveScouted(const std::string& userId);
  void RemoveFoundUser(const std::string& userId);
  FIELDS_ON(DataBase)
};

int CountViceCaptains(const std::vector<engine::Rec<CorvaneServer::TeamUserResponse>>& members);
