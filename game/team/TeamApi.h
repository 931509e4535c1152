/*
 * Offers the server's team operations as typed calls, grouped by the category of their path: team,
 * settings, administration, join offers, scouts and searches. The prefix of a method's name tells
 * its group. The methods are const and keep no state, so one object can serve any number of calls.
 */
#pragma once
#include "game/net/ApiBase.h"
#include "game/net/records/fwd.h"

/* An empty ApiCall<> marks an operation that answers without a record, so a caller that shows a
   list has to update it itself or ask for it again. */
class TeamApi : public ApiBase {
public:
  ApiCall<CorvaneServer::TeamResponse> TeamGetTop() const;
  ApiCall<CorvaneServer::TeamTeamGetUserListResponse> TeamGetUserList(
      const CorvaneServer::TeamTeamGetUserListRequest& request) const;
  ApiCall<CorvaneServer::TeamResponse> TeamCreate() const;
  ApiCall<CorvaneServer::TeamResponse> TeamDelete() const;
  ApiCall<CorvaneServer::TeamResponse> TeamLeave() const;

  /* The only call of this group that changes nothing; the setters after it each answer with the
     whole team record. */
  ApiCall<CorvaneServer::TeamSettingGetIconListResponse> SettingGetIconList() const;
  ApiCall<CorvaneServer::TeamResponse> SettingSetIcon(const CorvaneServer::TeamSettingSetIconRequest& request) const;
  ApiCall<CorvaneServer::TeamResponse> SettingSetName(const CorvaneServer::TeamSettingSetNameRequest& request) const;
  ApiCall<CorvaneServer::TeamResponse> SettingSetIntroduction(
      const CorvaneServer::TeamSettingSetIntroductionRequest& request) const;
  ApiCall<CorvaneServer::TeamResponse> SettingSetNotice(
      const CorvaneServer::TeamSettingSetNoticeRequest& request) const;
  ApiCall<CorvaneServer::TeamResponse> SettingSetAutoApprove(
      const CorvaneServer::TeamSettingSetAutoApproveRequest& request) const;
  ApiCall<CorvaneServer::TeamResponse> SettingSetAutoLeave(
      const CorvaneServer::TeamSettingSetAutoLeaveRequest& request) const;

  /* These answer with the members as they stand after the change. */
  ApiCall<CorvaneServer::TeamTeamGetUserListResponse> AdminAssignCaptain(
      const CorvaneServer::TeamAdminAssignCaptainRequest& request) const;
  ApiCall<CorvaneServer::TeamTeamGetUserListResponse> AdminAssignViceCaptain(
      const CorvaneServer::TeamAdminAssignViceCaptainRequest& request) const;
  ApiCall<CorvaneServer::TeamTeamGetUserListResponse> AdminDismissViceCaptain(
      const CorvaneServer::TeamAdminDismissViceCaptainRequest& request) const;
  ApiCall<CorvaneServer::TeamTeamGetUserListResponse> AdminResignViceCaptain() const;
  ApiCall<CorvaneServer::TeamTeamGetUserListResponse> AdminRemoveUser(
      const CorvaneServer::TeamAdminRemoveUserRequest& request) const;

  /* Apply and Deny are the team's answers to an offer and take a user; Send and Cancel belong to
     the player and take a team. */
  ApiCall<CorvaneServer::TeamJoinOfferGetUserListResponse> JoinOfferGetUserList() const;
  ApiCall<> JoinOfferApply(const CorvaneServer::TeamJoinOfferApplyRequest& request) const;
  ApiCall<> JoinOfferDeny(const CorvaneServer::TeamJoinOfferDenyRequest& request) const;
  ApiCall<CorvaneServer::TeamJoinOfferGetTeamListResponse> JoinOfferGetTeamList() const;
  ApiCall<CorvaneServer::TeamResponse> JoinOfferSend(const CorvaneServer::TeamJoinOfferSendRequest& request) const;
  ApiCall<> JoinOfferCancel(const CorvaneServer::TeamJoinOfferCancelRequest& request) const;

  /* Here the sides are swapped: Send and Cancel belong to the team and take a user, Apply and Deny
     to the scouted player and take a team. */
  ApiCall<CorvaneServer::TeamScoutGetUserListResponse> ScoutGetUserList() const;
  ApiCall<> ScoutSend(const CorvaneServer::TeamScoutSendRequest& request) const;
  ApiCall<> ScoutCancel(const CorvaneServer::TeamScoutCancelRequest& request) const;
  ApiCall<CorvaneServer::TeamScoutGetTeamListResponse> ScoutGetTeamList() const;
  ApiCall<CorvaneServer::TeamResponse> ScoutApply(const CorvaneServer::TeamScoutApplyRequest& request) const;
  ApiCall<> ScoutDeny(const CorvaneServer::TeamScoutDenyRequest& request) const;

  /* Search and recommendation return the same record type, with or without conditions. */
  ApiCall<CorvaneServer::TeamUserSearchResponse> UserSearchGetUserList(
      const CorvaneServer::TeamUserSearchRequest& request) const;
  ApiCall<CorvaneServer::TeamUserSearchResponse> UserSearchRecommend() const;
  ApiCall<CorvaneServer::TeamTeamSearchResponse> TeamSearchGetTeamList(
      const CorvaneServer::TeamTeamSearchRequest& request) const;
};
