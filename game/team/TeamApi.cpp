/*
 * Sends each team operation as one POST to the server, with a path from TeamAction and, where the
 * operation needs one, a request record. Nothing is kept or checked here: refusals, analytics and
 * storing the answers are the work of TeamController. Post is not told the answer type; the return
 * type of each method settles it, so that type has to match what the server answers on the path.
 */
#include "game/team/TeamApi.h"

#include "game/core/define/Api.h"
#include "game/net/Server.h"
#include "game/net/records/Teams.h"

namespace TeamAction = Define::Api::TeamAction;

// The category's root path serves as the team's top page. The same record type answers the setting
// changes below, so one field in the data can take them all.
ApiCall<CorvaneServer::TeamResponse> TeamApi::TeamGetTop() const {
  return Server().Post(TeamAction::TeamCategory::Root);
}

ApiCall<CorvaneServer::TeamTeamGetUserListResponse> TeamApi::TeamGetUserList(
    const CorvaneServer::TeamTeamGetUserListRequest& request) const {
  return Server().Post(TeamAction::TeamCategory::GetUserList, request);
}

// Carries no description of the new team; name, icon and texts have setters of their own.
ApiCall<CorvaneServer::TeamResponse> TeamApi::TeamCreate() const {
  return Server().Post(TeamAction::TeamCategory::Create);
}

ApiCall<CorvaneServer::TeamResponse> TeamApi::TeamDelete() const {
  return Server().Post(TeamAction::TeamCategory::Delete);
}

ApiCall<CorvaneServer::TeamResponse> TeamApi::TeamLeave() const {
  return Server().Post(TeamAction::TeamCategory::Leave);
}

ApiCall<CorvaneServer::TeamSettingGetIconListResponse> TeamApi::SettingGetIconList() const {
  return Server().Post(TeamAction::SettingCategory::GetIconList);
}

// Answers with the whole team record, so the change can be shown without asking for the top again.
// The other setters below do the same.
ApiCall<CorvaneServer::TeamResponse> TeamApi::SettingSetIcon(
    const CorvaneServer::TeamSettingSetIconRequest& request) const {
  return Server().Post(TeamAction::SettingCategory::SetIcon, request);
}

// The request holds the id of an inspected text beside the text itself. TeamController gets both
// from the inspection and fills them in; the introduction and the notice work alike.
ApiCall<CorvaneServer::TeamResponse> TeamApi::SettingSetName(
    const CorvaneServer::TeamSettingSetNameRequest& request) const {
  return Server().Post(TeamAction::SettingCategory::SetName, request);
}

ApiCall<CorvaneServer::TeamResponse> TeamApi::SettingSetIntroduction(
    const CorvaneServer::TeamSettingSetIntroductionRequest& request) const {
  return Server().Post(TeamAction::SettingCategory::SetIntroduction, request);
}

ApiCall<CorvaneServer::TeamResponse> TeamApi::SettingSetNotice(
    const CorvaneServer::TeamSettingSetNoticeRequest& request) const {
  return Server().Post(TeamAction::SettingCategory::SetNotice, request);
}

ApiCall<CorvaneServer::TeamResponse> TeamApi::SettingSetAutoApprove(
    const CorvaneServer::TeamSettingSetAutoApproveRequest& request) const {
  return Server().Post(TeamAction::SettingCategory::SetAutoApprove, request);
}

ApiCall<CorvaneServer::TeamResponse> TeamApi::SettingSetAutoLeave(
    const CorvaneServer::TeamSettingSetAutoLeaveRequest& request) const {
  return Server().Post(TeamAction::SettingCategory::SetAutoLeave, request);
}

// The admin calls answer with the member list instead of the team record, because they change
// roles or membership, and the list can then be replaced as a whole.
ApiCall<CorvaneServer::TeamTeamGetUserListResponse> TeamApi::AdminAssignCaptain(
    const CorvaneServer::TeamAdminAssignCaptainRequest& request) const {
  return Server().Post(TeamAction::AdminCategory::AssignCaptain, request);
}

ApiCall<CorvaneServer::TeamTeamGetUserListResponse> TeamApi::AdminAssignViceCaptain(
    const CorvaneServer::TeamAdminAssignViceCaptainRequest& request) const {
  return Server().Post(TeamAction::AdminCategory::AssignViceCaptain, request);
}

ApiCall<CorvaneServer::TeamTeamGetUserListResponse> TeamApi::AdminDismissViceCaptain(
    const CorvaneServer::TeamAdminDismissViceCaptainRequest& request) const {
  return Server().Post(TeamAction::AdminCategory::DismissViceCaptain, request);
}

// Names no user, unlike the dismissal above, which takes the id of the one to dismiss.
ApiCall<CorvaneServer::TeamTeamGetUserListResponse> TeamApi::AdminResignViceCaptain() const {
  return Server().Post(TeamAction::AdminCategory::ResignViceCaptain);
}

ApiCall<CorvaneServer::TeamTeamGetUserListResponse> TeamApi::AdminRemoveUser(
    const CorvaneServer::TeamAdminRemoveUserRequest& request) const {
  return Server().Post(TeamAction::AdminCategory::RemoveUser, request);
}

// The team's side of join offers: this list, Apply and Deny deal with the users who want to join,
// and the two answers to an offer take a user id.
ApiCall<CorvaneServer::TeamJoinOfferGetUserListResponse> TeamApi::JoinOfferGetUserList() const {
  return Server().Post(TeamAction::JoinOfferCategory::GetUserList);
}

ApiCall<> TeamApi::JoinOfferApply(const CorvaneServer::TeamJoinOfferApplyRequest& request) const {
  return Server().Post(TeamAction::JoinOfferCategory::Apply, request);
}

ApiCall<> TeamApi::JoinOfferDeny(const CorvaneServer::TeamJoinOfferDenyRequest& request) const {
  return Server().Post(TeamAction::JoinOfferCategory::Deny, request);
}

// From here on the player's side of join offers: the teams asked, with Send and Cancel taking a
// team id.
ApiCall<CorvaneServer::TeamJoinOfferGetTeamListResponse> TeamApi::JoinOfferGetTeamList() const {
  return Server().Post(TeamAction::JoinOfferCategory::GetTeamList);
}

// The one join offer call that answers with a team record; the controller puts it straight into
// the team data.
ApiCall<CorvaneServer::TeamResponse> TeamApi::JoinOfferSend(
    const CorvaneServer::TeamJoinOfferSendRequest& request) const {
  return Server().Post(TeamAction::JoinOfferCategory::Send, request);
}

ApiCall<> TeamApi::JoinOfferCancel(const CorvaneServer::TeamJoinOfferCancelRequest& request) const {
  return Server().Post(TeamAction::JoinOfferCategory::Cancel, request);
}

// Scouting runs the other way round from join offers. Here the team's side lists, sends and
// cancels by user id.
ApiCall<CorvaneServer::TeamScoutGetUserListResponse> TeamApi::ScoutGetUserList() const {
  return Server().Post(TeamAction::ScoutCategory::GetUserList);
}

ApiCall<> TeamApi::ScoutSend(const CorvaneServer::TeamScoutSendRequest& request) const {
  return Server().Post(TeamAction::ScoutCategory::Send, request);
}

ApiCall<> TeamApi::ScoutCancel(const CorvaneServer::TeamScoutCancelRequest& request) const {
  return Server().Post(TeamAction::ScoutCategory::Cancel, request);
}

// The scouted player's side, where Apply and Deny take the id of the team that sent the scout.
ApiCall<CorvaneServer::TeamScoutGetTeamListResponse> TeamApi::ScoutGetTeamList() const {
  return Server().Post(TeamAction::ScoutCategory::GetTeamList);
}

// Accepting answers with the team record, while denying returns no record.
ApiCall<CorvaneServer::TeamResponse> TeamApi::ScoutApply(const CorvaneServer::TeamScoutApplyRequest& request) const {
  return Server().Post(TeamAction::ScoutCategory::Apply, request);
}

ApiCall<> TeamApi::ScoutDeny(const CorvaneServer::TeamScoutDenyRequest& request) const {
  return Server().Post(TeamAction::ScoutCategory::Deny, request);
}

// The search itself sits on the category's root path, as does the team search below.
ApiCall<CorvaneServer::TeamUserSearchResponse> TeamApi::UserSearchGetUserList(
    const CorvaneServer::TeamUserSearchRequest& request) const {
  return Server().Post(TeamAction::UserSearchCategory::Root, request);
}

// Takes no conditions but shares the answer type of the search, so both can fill the same list.
ApiCall<CorvaneServer::TeamUserSearchResponse> TeamApi::UserSearchRecommend() const {
  return Server().Post(TeamAction::UserSearchCategory::Recommend);
}

ApiCall<CorvaneServer::TeamTeamSearchResponse> TeamApi::TeamSearchGetTeamList(
    const CorvaneServer::TeamTeamSearchRequest& request) const {
  return Server().Post(TeamAction::TeamSearchCategory::Root, request);
}
