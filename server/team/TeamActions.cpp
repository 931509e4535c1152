// A team from its founding to its end: settings, roles, leaving.
#include <algorithm>

#include "game/core/define/Api.h"
#include "game/core/define/Team.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/player/Progress.h"
#include "server/core/tables/TypedText.h"
#include "server/event/EventRules.h"
#include "server/team/TeamAnswers.h"
#include "server/team/TeamIconRow.h"

namespace server {

namespace {

// Only the period itself counts as running; the counting that RequireRaidNotBeingCounted guards is
// a separate state.
bool IsRaidRunning(Call& call) { return RankedScheduleOf(call) == EventSchedule::InPeriod; }

// The rewards go to those who are in a team at that time.
void RequireRaidNotBeingCounted(Call& call) {
  // Deleting, quitting and removing all pass through here before they change anything, so nobody
  // drops out of a team by these ways while the count goes on.
  Require(RankedScheduleOf(call) != EventSchedule::InAggregate, ErrorCodeKind::TeamTeamRaidRestrictInDistributeReward);
}

// It counts the roles as they stand at the moment, so it matters whether a caller asks before or
// after a change.
int CountViceCaptains(const Team& team) {
  return static_cast<int>(std::ranges::count(team.Members, TeamRoleKind::ViceCaptain, &TeamMember::Role));
}

TeamResponse CreateTeam(Call& call) {
  RequireUnlocked(call, "team");
  // The founded team is not passed on, because DescribeTeamTop looks up the caller's team anew.
  FoundTeam(call);
  return DescribeTeamTop(call);
}

TeamResponse DeleteTeam(Call& call) {
  const Team& team = RequireRole(call, TeamRoleKind::Captain);
  RequireRaidNotBeingCounted(call);
  // While the raid runs, a team can still be deleted if its LastRaidWeek is not the present week:
  // in week 12 a team with 11 may go, one with 12 may not.
  Require(!IsRaidRunning(call) || team.LastRaidWeek != call.Calendar.Week,
          ErrorCodeKind::TeamTeamRaidRestrictDeleteTeam);
  DissolveTeam(call, team.Id);
  // The team reference must not be used after DissolveTeam; the answer is built from the call
  // alone and shows a player without a team.
  return DescribeTeamTop(call);
}

TeamResponse QuitTeam(Call& call) {
  const Team* team = TeamOf(call);
  Require(team != nullptr, ErrorCodeKind::TeamAlreadyLeft);
  RequireRaidNotBeingCounted(call);
  // Only a captain who leaves others behind needs an heir; one who is alone in the team does not.
  bool needsHeir = team->Captain().UserId == call.UserId() && team->Members.size() > 1;
  // Outside the raid, a captain of a team of five without a vice-captain is refused and has to
  // appoint one or hand over first. During the raid the same captain may leave.
  Require(!needsHeir || CountViceCaptains(*team) > 0 || IsRaidRunning(call), ErrorCodeKind::TeamInvalidRequest);
  LeaveTeam(call, TeamExit::Left);
  return DescribeTeamTop(call);
}

TeamTeamGetUserListResponse ListMembers(Call& call, const TeamTeamGetUserListRequest& request) {
  const Team& team = RequireRole(call, TeamRoleKind::Member);
  // The requested id is only compared, never looked up, so the list of another team cannot be had
  // this way.
  Require(team.Id == request.TeamId, ErrorCodeKind::TeamUnauthorized);
  return DescribeMembers(call, team);
}

TeamSettingGetIconListResponse ListTeamIcons(Call& call) {
  // Reading the present icon also checks the rights: only officers get the list to choose from.
  TeamSettingGetIconListResponse answer{.SelectedIconId = RequireRole(call, TeamRoleKind::ViceCaptain).IconId};
  int order = 0;
  for (const TeamIconRow& icon : call.Catalogue.All<TeamIconRow>()) {
    // Order counts from 1 in the order of the table and is independent of the icon ids.
    answer.IconList.emplace_back().Edit() = {.IconId = icon.Id, .Order = ++order, .IconAssetName = icon.AssetName()};
  }
  return answer;
}

// The one way by which all settings are written: the member pointer picks the field, and Value
// must come out the same for field and value. The callers judge the value beforehand, but the role
// is checked first, so a plain member is refused for the role even when the value is bad too.
template <class Value>
TeamResponse SetTeamSetting(Call& call, Value Team::*setting, const Value& value, bool isFit = true) {
  Team& team = EditTeamAs(call, TeamRoleKind::ViceCaptain);
  Require(isFit, ErrorCodeKind::TeamInvalidRequest);
  team.*setting = value;
  return DescribeTeamTop(call);
}

TeamResponse SetTeamIcon(Call& call, const TeamSettingSetIconRequest& request) {
  // Find gives null for an unknown icon, which turns a bad id into a refusal before it can be
  // stored.
  bool isKnown = call.Catalogue.Find<TeamIconRow>(request.TeamIconId) != nullptr;
  return SetTeamSetting(call, &Team::IconId, request.TeamIconId, isKnown);
}

TeamResponse SetTeamName(Call& call, const TeamSettingSetNameRequest& request) {
  // A name has its own test, IsFitName, while introduction and notice share IsFitText; each of the
  // three has its own length limit.
  bool isFit = IsFitName(call.Catalogue, request.Text, Define::Team::Parameter::EditTeamNameMaxCount);
  return SetTeamSetting(call, &Team::Name, request.Text, isFit);
}

TeamResponse SetTeamIntroduction(Call& call, const TeamSettingSetIntroductionRequest& request) {
  bool isFit = IsFitText(call.Catalogue, request.Text, Define::Team::Parameter::EditIntroductionMaxCount);
  return SetTeamSetting(call, &Team::Introduction, request.Text, isFit);
}

TeamResponse SetTeamNotice(Call& call, const TeamSettingSetNoticeRequest& request) {
  bool isFit = IsFitText(call.Catalogue, request.Text, Define::Team::Parameter::EditNotificationMaxCount);
  return SetTeamSetting(call, &Team::Notice, request.Text, isFit);
}

TeamResponse SetAutoApprove(Call& call, const TeamSettingSetAutoApproveRequest& request) {
  // Either value is fine, so isFit keeps its default. SendOffer reads this setting when an offer
  // is made; offers already waiting are not touched by a change here.
  return SetTeamSetting(call, &Team::IsAutoApprove, request.IsAutoApprove);
}

TeamResponse SetAutoLeave(Call& call, const TeamSettingSetAutoLeaveRequest& request) {
  return SetTeamSetting(call, &Team::IsAutoLeave, request.IsAutoLeave);
}

// Whom an officer acts on: never the captain or the caller.
TeamMember& OtherMember(Call& call, Team& team, const std::string& userId) {
  // The officer may be acting on an old list, so an id no longer in the team is an expected case
  // with its own answer.
  TeamMember* member = team.Find(userId);
  Require(member != nullptr, ErrorCodeKind::TeamAlreadyLeft);
  // The role keeps the captain out, the id the caller. The second matters for a vice-captain, who
  // could otherwise use RemoveMember on themselves.
  Require(member->Role != TeamRoleKind::Captain && userId != call.UserId(), ErrorCodeKind::TeamInvalidRequest);
  return *member;
}

// The role held before must match, so a repeated request, or one for a member whose role has
// changed meanwhile, is refused.
void ChangeRole(TeamMember& member, TeamRoleKind from, TeamRoleKind to) {
  Require(member.Role == from, ErrorCodeKind::TeamInvalidRequest);
  member.Role = to;
}

TeamTeamGetUserListResponse AssignCaptain(Call& call, const TeamAdminAssignCaptainRequest& request) {
  Team& team = EditTeamAs(call, TeamRoleKind::Captain);
  // Swapping keeps exactly one captain: the chosen member becomes captain and the caller takes
  // over that member's old role. The number of vice-captains therefore stays the same, and no
  // limit needs checking.
  std::swap(OtherMember(call, team, request.UserId).Role, team.Find(call.UserId())->Role);
  return DescribeMembers(call, team);
}

TeamTeamGetUserListResponse AssignViceCaptain(Call& call, const TeamAdminAssignViceCaptainRequest& request) {
  Team& team = EditTeamAs(call, TeamRoleKind::Captain);
  ChangeRole(OtherMember(call, team, request.UserId), TeamRoleKind::Member, TeamRoleKind::ViceCaptain);
  // The new one is already counted here, hence <= and not <: with a limit of 2, a third makes the
  // count 3 and is refused.
  Require(CountViceCaptains(team) <= Team::MostViceCaptains, ErrorCodeKind::TeamViceCaptainCountMax);
  return DescribeMembers(call, team);
}

TeamTeamGetUserListResponse DismissViceCaptain(Call& call, const TeamAdminDismissViceCaptainRequest& request) {
  Team& team = EditTeamAs(call, TeamRoleKind::Captain);
  ChangeRole(OtherMember(call, team, request.UserId), TeamRoleKind::ViceCaptain, TeamRoleKind::Member);
  return DescribeMembers(call, team);
}

TeamTeamGetUserListResponse ResignViceCaptain(Call& call) {
  Team& team = EditTeamAs(call, TeamRoleKind::ViceCaptain);
  TeamRoleKind& role = team.Find(call.UserId())->Role;
  // EditTeamAs asks for at least a vice-captain and so lets the captain through as well. This
  // exact test stops the captain from becoming a plain member and leaving the team without a head.
  Require(role == TeamRoleKind::ViceCaptain, ErrorCodeKind::TeamUnauthorized);
  role = TeamRoleKind::Member;
  return DescribeMembers(call, team);
}

TeamTeamGetUserListResponse RemoveMember(Call& call, const TeamAdminRemoveUserRequest& request) {
  Team& team = EditTeamAs(call, TeamRoleKind::ViceCaptain);
  RequireRaidNotBeingCounted(call);
  // Leaving is done through the removed player's Call. OtherMember rules out captain and caller,
  // so the team keeps both and can still be described afterwards.
  LeaveTeam(call.For(OtherMember(call, team, request.UserId).UserId), TeamExit::Removed);
  return DescribeMembers(call, team);
}

// DescribeTeamTop is entered directly, as it already has the form of a handler without a request.
const ActionTable teamActions{
    {Define::Api::TeamAction::TeamCategory::Root, DescribeTeamTop},
    {Define::Api::TeamAction::TeamCategory::GetUserList, ListMembers},
    {Define::Api::TeamAction::TeamCategory::Create, CreateTeam},
    {Define::Api::TeamAction::TeamCategory::Delete, DeleteTeam},
    {Define::Api::TeamAction::TeamCategory::Leave, QuitTeam},
    {Define::Api::TeamAction::SettingCategory::GetIconList, ListTeamIcons},
    {Define::Api::TeamAction::SettingCategory::SetIcon, SetTeamIcon},
    {Define::Api::TeamAction::SettingCategory::SetName, SetTeamName},
    {Define::Api::TeamAction::SettingCategory::SetIntroduction, SetTeamIntroduction},
    {Define::Api::TeamAction::SettingCategory::SetNotice, SetTeamNotice},
    {Define::Api::TeamAction::SettingCategory::SetAutoApprove, SetAutoApprove},
    {Define::Api::TeamAction::SettingCategory::SetAutoLeave, SetAutoLeave},
    {Define::Api::TeamAction::AdminCategory::AssignCaptain, AssignCaptain},
    {Define::Api::TeamAction::AdminCategory::AssignViceCaptain, AssignViceCaptain},
    {Define::Api::TeamAction::AdminCategory::DismissViceCaptain, DismissViceCaptain},
    {Define::Api::TeamAction::AdminCategory::ResignViceCaptain, ResignViceCaptain},
    {Define::Api::TeamAction::AdminCategory::RemoveUser, RemoveMember},
};

}  // namespace

}  // namespace server
