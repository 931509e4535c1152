/*
 * Describes the data for running a team and for bringing users and teams together. There are two
 * mirrored ways in: with a join offer the user asks the team, with a scout the team asks the user.
 * The id in each request names the other side, so sending and cancelling a join offer take a
 * TeamId while applying and denying take a UserId, and for scouts it is the reverse.
 * TeamProfileResponse and UserProfileResponse are the shared building blocks; lists either hold
 * them directly or wrap them with flags. FIELDS repeats the members in order, so a new member goes
 * into both places.
 */
#pragma once
#include "engine/reflect/Fields.h"
#include "game/net/records/Kinds.h"
#include "game/net/records/fwd.h"

namespace CorvaneServer {

// Counts from 1, so an unset value of 0 is none of the categories.
enum class TeamSearchSabbathRankCategoryKind { R1 = 1, R2 = 2, R3 = 3, R4 = 4, R5 = 5 };
ENUM_NAMES(TeamSearchSabbathRankCategoryKind, R1, R2, R3, R4, R5)

struct TeamAdminAssignCaptainRequest {
  // Like the other TeamAdmin requests this names only the user; the record has no member for the
  // team.
  std::string UserId;
  FIELDS(UserId)
};

struct TeamAdminAssignViceCaptainRequest {
  std::string UserId;
  FIELDS(UserId)
};

struct TeamAdminDismissViceCaptainRequest {
  std::string UserId;
  FIELDS(UserId)
};

struct TeamAdminRemoveUserRequest {
  std::string UserId;
  FIELDS(UserId)
};

struct TeamButtonsResponse {
  Rec<CommonButtonResponse> TeamCandidateButton;
  Rec<CommonButtonResponse> TeamMemberCandidateButton;
  FIELDS(TeamCandidateButton, TeamMemberCandidateButton)
};

// IconId identifies the icon and is separate from Order, so the order can change without touching
// a stored choice.
struct TeamIconResponse {
  int IconId = 0;
  int Order = 0;
  std::string IconAssetName;
  FIELDS(IconId, Order, IconAssetName)
};

// Sent by the team's side to accept an offer, hence the id of the user who made it.
struct TeamJoinOfferApplyRequest {
  std::string UserId;
  FIELDS(UserId)
};

// Sent by the user who made the offer, hence the id of the team.
struct TeamJoinOfferCancelRequest {
  std::string TeamId;
  FIELDS(TeamId)
};

struct TeamJoinOfferDenyRequest {
  std::string UserId;
  FIELDS(UserId)
};

struct TeamJoinOfferGetTeamListResponse {
  // The limit for the list beside it: 3 teams under a limit of 5 leave room for 2 more offers.
  int MaxOfferedJoinCount = 0;
  std::vector<Rec<TeamProfileResponse>> TeamList;
  FIELDS(MaxOfferedJoinCount, TeamList)
};

struct TeamJoinOfferGetUserListResponse {
  // The same name as in TeamJoinOfferGetTeamListResponse, but here it stands beside users and not
  // teams.
  int MaxOfferedJoinCount = 0;
  std::vector<Rec<UserProfileResponse>> UserList;
  FIELDS(MaxOfferedJoinCount, UserList)
};

struct TeamJoinOfferSendRequest {
  std::string TeamId;
  FIELDS(TeamId)
};

// Shared by the team screen, the offer and scout lists and the team search, so a change here
// reaches all of them.
struct TeamProfileResponse {
  std::string TeamId;
  std::string TeamIconAssetName;
  std::string TeamName;
  Rec<UserProfileResponse> CaptainUserProfile;
  // The team is full once this reaches MaxUserCount, for example 30 of 30.
  int CurrentUserCount = 0;
  int MaxUserCount = 0;
  // The two flags have the same names as the members of TeamSettingSetAutoApproveRequest and
  // TeamSettingSetAutoLeaveRequest, which change them.
  bool IsAutoApprove = false;
  bool IsAutoLeave = false;
  std::string TeamIntroduction;
  std::string TeamNotice;
  FIELDS(TeamId, TeamIconAssetName, TeamName, CaptainUserProfile, CurrentUserCount, MaxUserCount, IsAutoApprove,
         IsAutoLeave, TeamIntroduction, TeamNotice)
};

// Answers "Team" and every action that changes the team or joins one.
struct TeamResponse {
  Rec<TeamButtonsResponse> Buttons;
  Rec<TeamProfileResponse> Team;
  std::vector<Rec<TeamUserResponse>> UserList;
  // Sent apart from UserList, so a reader need not search the list for the own entry.
  Rec<UserProfileResponse> MyProfile;
  QuestSelectorQuestScheduleKind ScheduleKind{};
  FIELDS(Buttons, Team, UserList, MyProfile, ScheduleKind)
};

// Sent by the scouted user to accept, hence the id of the team.
struct TeamScoutApplyRequest {
  std::string TeamId;
  FIELDS(TeamId)
};

// Sent by the team that scouted, hence the id of the user.
struct TeamScoutCancelRequest {
  std::string UserId;
  FIELDS(UserId)
};

struct TeamScoutDenyRequest {
  std::string TeamId;
  FIELDS(TeamId)
};

// The only one of the four offer and scout lists without a limit beside it.
struct TeamScoutGetTeamListResponse {
  std::vector<Rec<TeamProfileResponse>> TeamList;
  FIELDS(TeamList)
};

struct TeamScoutGetUserListResponse {
  int MaxScoutCount = 0;
  std::vector<Rec<UserProfileResponse>> UserList;
  FIELDS(MaxScoutCount, UserList)
};

struct TeamScoutSendRequest {
  std::string UserId;
  FIELDS(UserId)
};

struct TeamSettingGetIconListResponse {
  std::vector<Rec<TeamIconResponse>> IconList;
  // Refers to an IconId in IconList, not to a position in it. TeamSettingSetIconRequest sends such
  // an id to change the choice.
  int SelectedIconId = 0;
  FIELDS(IconList, SelectedIconId)
};

// Sends the wanted state and not a toggle, so sending it twice asks for the same thing.
struct TeamSettingSetAutoApproveRequest {
  bool IsAutoApprove = false;
  FIELDS(IsAutoApprove)
};

struct TeamSettingSetAutoLeaveRequest {
  bool IsAutoLeave = false;
  FIELDS(IsAutoLeave)
};

struct TeamSettingSetIconRequest {
  int TeamIconId = 0;
  FIELDS(TeamIconId)
};

struct TeamSettingSetIntroductionRequest {
  // The text has to pass that check first, since the id comes from there; only then can this
  // request be filled. The name and the notice below work the same way.
  std::string TextId;  // from the check of typed texts
  std::string Text;
  FIELDS(TextId, Text)
};

struct TeamSettingSetNameRequest {
  std::string TextId;  // from the check of typed texts
  std::string Text;
  FIELDS(TextId, Text)
};

struct TeamSettingSetNoticeRequest {
  std::string TextId;  // from the check of typed texts
  std::string Text;
  FIELDS(TextId, Text)
};

// Names the team, so it is not tied to the own one as TeamResponse is.
struct TeamTeamGetUserListRequest {
  std::string TeamId;
  FIELDS(TeamId)
};

struct TeamTeamGetUserListResponse {
  std::vector<Rec<TeamUserResponse>> UserList;
  // Both limits come with the list, so a reader can tell whether a place or a vice captain post is
  // free.
  int MaxUserCount = 0;
  int MaxViceCaptainCount = 0;
  FIELDS(UserList, MaxUserCount, MaxViceCaptainCount)
};

struct TeamTeamSearchRequest {
  // Two separate search keys, both empty at the start.
  std::string TeamId;
  std::string Name;
  FIELDS(TeamId, Name)
};

struct TeamTeamSearchResponse {
  std::vector<Rec<TeamTeamSearchTeamResponse>> TeamList;
  FIELDS(TeamList)
};

struct TeamTeamSearchTeamResponse {
  Rec<TeamProfileResponse> TeamProfile;
  // Kept out of TeamProfileResponse because it describes the relation to the searching user and
  // not the team itself.
  bool HasSendJoinOffer = false;
  FIELDS(TeamProfile, HasSendJoinOffer)
};

struct TeamUserResponse {
  bool HasScouted = false;
  Rec<UserProfileResponse> UserProfile;
  FIELDS(HasScouted, UserProfile)
};

struct TeamUserSearchRequest {
  // Categories go out as strings, while the choices in TeamUserSearchResponse carry a typed id, so
  // the caller has to convert.
  std::vector<std::string> SabbathRankCategoryList;
  std::string UserId;
  std::string Name;
  FIELDS(SabbathRankCategoryList, UserId, Name)
};

struct TeamUserSearchResponse {
  std::vector<Rec<TeamUserSearchUserResponse>> UserList;
  // The filter choices arrive together with the hits, so the search form can be built from the
  // answer.
  std::vector<Rec<TeamUserSearchSabbathRankCategoryResponse>> SelectableSabbathRankCategoryList;
  FIELDS(UserList, SelectableSabbathRankCategoryList)
};

struct TeamUserSearchSabbathRankCategoryResponse {
  TeamSearchSabbathRankCategoryKind SabbathRankCategoryId{};
  std::string Name;
  std::string IconAssetName;
  FIELDS(SabbathRankCategoryId, Name, IconAssetName)
};

struct TeamUserSearchUserResponse {
  Rec<UserProfileResponse> UserProfile;
  bool HasScouted = false;
  // Separate from HasScouted: a user can have reached the limit of received scouts without one
  // from this team.
  bool HasReceivedScoutCountMax = false;
  FIELDS(UserProfile, HasScouted, HasReceivedScoutCountMax)
};

}  // namespace CorvaneServer

// Each line here has its RECORD partner in Teams.cpp.
EXTERN_RECORD(CorvaneServer::TeamAdminAssignCaptainRequest);
EXTERN_RECORD(CorvaneServer::TeamAdminAssignViceCaptainRequest);
EXTERN_RECORD(CorvaneServer::TeamAdminDismissViceCaptainRequest);
EXTERN_RECORD(CorvaneServer::TeamAdminRemoveUserRequest);
EXTERN_RECORD(CorvaneServer::TeamButtonsResponse);
EXTERN_RECORD(CorvaneServer::TeamIconResponse);
EXTERN_RECORD(CorvaneServer::TeamJoinOfferApplyRequest);
EXTERN_RECORD(CorvaneServer::TeamJoinOfferCancelRequest);
EXTERN_RECORD(CorvaneServer::TeamJoinOfferDenyRequest);
EXTERN_RECORD(CorvaneServer::TeamJoinOfferGetTeamListResponse);
EXTERN_RECORD(CorvaneServer::TeamJoinOfferGetUserListResponse);
EXTERN_RECORD(CorvaneServer::TeamJoinOfferSendRequest);
EXTERN_RECORD(CorvaneServer::TeamProfileResponse);
EXTERN_RECORD(CorvaneServer::TeamResponse);
EXTERN_RECORD(CorvaneServer::TeamScoutApplyRequest);
EXTERN_RECORD(CorvaneServer::TeamScoutCancelRequest);
EXTERN_RECORD(CorvaneServer::TeamScoutDenyRequest);
EXTERN_RECORD(CorvaneServer::TeamScoutGetTeamListResponse);
EXTERN_RECORD(CorvaneServer::TeamScoutGetUserListResponse);
EXTERN_RECORD(CorvaneServer::TeamScoutSendRequest);
EXTERN_RECORD(CorvaneServer::TeamSettingGetIconListResponse);
EXTERN_RECORD(CorvaneServer::TeamSettingSetAutoApproveRequest);
EXTERN_RECORD(CorvaneServer::TeamSettingSetAutoLeaveRequest);
EXTERN_RECORD(CorvaneServer::TeamSettingSetIconRequest);
EXTERN_RECORD(CorvaneServer::TeamSettingSetIntroductionRequest);
EXTERN_RECORD(CorvaneServer::TeamSettingSetNameRequest);
EXTERN_RECORD(CorvaneServer::TeamSettingSetNoticeRequest);
EXTERN_RECORD(CorvaneServer::TeamTeamGetUserListRequest);
EXTERN_RECORD(CorvaneServer::TeamTeamGetUserListResponse);
EXTERN_RECORD(CorvaneServer::TeamTeamSearchRequest);
EXTERN_RECORD(CorvaneServer::TeamTeamSearchResponse);
EXTERN_RECORD(CorvaneServer::TeamTeamSearchTeamResponse);
EXTERN_RECORD(CorvaneServer::TeamUserResponse);
EXTERN_RECORD(CorvaneServer::TeamUserSearchRequest);
EXTERN_RECORD(CorvaneServer::TeamUserSearchResponse);
EXTERN_RECORD(CorvaneServer::TeamUserSearchSabbathRankCategoryResponse);
EXTERN_RECORD(CorvaneServer::TeamUserSearchUserResponse);
