/*
 * Expands RECORD once for each team record that Teams.h lists under EXTERN_RECORD: administration,
 * join offers, scouting, settings and the two searches. The header names CommonButtonResponse and
 * UserProfileResponse only inside Rec and does not include their headers, so Common.h and
 * Profiles.h are included here. The lines follow the order of the structs in the header, which
 * makes the two lists easy to compare. A new record needs its struct, its EXTERN_RECORD line there
 * and its RECORD line here; a renamed one has to change in all three places.
 */
#include "game/net/records/Teams.h"

#include "game/net/records/Common.h"
#include "game/net/records/Profiles.h"

RECORD(CorvaneServer::TeamAdminAssignCaptainRequest);
RECORD(CorvaneServer::TeamAdminAssignViceCaptainRequest);
RECORD(CorvaneServer::TeamAdminDismissViceCaptainRequest);
RECORD(CorvaneServer::TeamAdminRemoveUserRequest);
RECORD(CorvaneServer::TeamButtonsResponse);
RECORD(CorvaneServer::TeamIconResponse);
RECORD(CorvaneServer::TeamJoinOfferApplyRequest);
RECORD(CorvaneServer::TeamJoinOfferCancelRequest);
RECORD(CorvaneServer::TeamJoinOfferDenyRequest);
RECORD(CorvaneServer::TeamJoinOfferGetTeamListResponse);
RECORD(CorvaneServer::TeamJoinOfferGetUserListResponse);
RECORD(CorvaneServer::TeamJoinOfferSendRequest);
RECORD(CorvaneServer::TeamProfileResponse);
RECORD(CorvaneServer::TeamResponse);
RECORD(CorvaneServer::TeamScoutApplyRequest);
RECORD(CorvaneServer::TeamScoutCancelRequest);
RECORD(CorvaneServer::TeamScoutDenyRequest);
RECORD(CorvaneServer::TeamScoutGetTeamListResponse);
RECORD(CorvaneServer::TeamScoutGetUserListResponse);
RECORD(CorvaneServer::TeamScoutSendRequest);
RECORD(CorvaneServer::TeamSettingGetIconListResponse);
RECORD(CorvaneServer::TeamSettingSetAutoApproveRequest);
RECORD(CorvaneServer::TeamSettingSetAutoLeaveRequest);
RECORD(CorvaneServer::TeamSettingSetIconRequest);
RECORD(CorvaneServer::TeamSettingSetIntroductionRequest);
RECORD(CorvaneServer::TeamSettingSetNameRequest);
RECORD(CorvaneServer::TeamSettingSetNoticeRequest);
RECORD(CorvaneServer::TeamTeamGetUserListRequest);
RECORD(CorvaneServer::TeamTeamGetUserListResponse);
RECORD(CorvaneServer::TeamTeamSearchRequest);
RECORD(CorvaneServer::TeamTeamSearchResponse);
RECORD(CorvaneServer::TeamTeamSearchTeamResponse);
RECORD(CorvaneServer::TeamUserResponse);
RECORD(CorvaneServer::TeamUserSearchRequest);
RECORD(CorvaneServer::TeamUserSearchResponse);
RECORD(CorvaneServer::TeamUserSearchSabbathRankCategoryResponse);
RECORD(CorvaneServer::TeamUserSearchUserResponse);
