/*
 * Keeps who is in which team, which is stored twice: in the member list of the Team and in each
 * player's TeamMembership. EnterTeam and LeaveTeam change both together, and founding, joining and
 * dissolving go through them. Each runs its hooks once the two agree again, so that what hangs on
 * them sees a finished change. The player's profile gets its part about the team from the same
 * records.
 */
#include "server/team/Teams.h"

#include <algorithm>

#include "server/core/Call.h"
#include "server/core/player/Players.h"
#include "server/team/TeamIconRow.h"
#include "server/team/TeamProposals.h"

namespace server {

namespace {

const Table<TeamIconRow> teamIconTable("team/icons");

struct TeamMembership {
  std::string TeamId;
  FIELDS(TeamId)
};

// Both rules are checked before anything is written, so a refusal leaves the list and the
// membership as they were.
void EnterTeam(Call& call, Team& team, TeamRoleKind role) {
  Require(TeamIdOf(call).empty(), ErrorCodeKind::TeamAlreadyInTeam);
  Require(!team.IsFull(), ErrorCodeKind::TeamMemberCountMax);
  team.Members.push_back({call.UserId(), role, call.Now});
  call.Edit<TeamMembership>().TeamId = team.Id;
  DropProposalsOfPlayer(call);
  OnTeamJoined::Run(call, team.Id);
}

void AddTeamToProfile(Call& call, UserProfileResponse& profile) {
  UserProfileTeamInfoResponse& info = profile.Team.Edit();
  const Team* team = TeamOf(call);
  if (!team) return;
  // Find cannot give null here as long as the membership and the team's list agree.
  const TeamMember& member = *team->Find(call.UserId());
  // The day of joining counts as the first: joined today gives 0 + 1 = 1, two days ago 2 + 1 = 3.
  // The max keeps it at 1 if the clock stands before the day of joining.
  info = {.TeamId = team->Id,
          .Name = team->Name,
          .IconAssetName = team->IconAssetName(),
          .TeamUserCount = static_cast<int>(team->Members.size()),
          .MaxTeamUserCount = Team::Places,
          .Role = member.Role,
          .EnrollmentDates = std::max(call.Calendar.Day - Calendar(member.JoinTime).Day, 0) + 1};
}
const OnProfile teamInProfile(AddTeamToProfile);

}  // namespace

const TeamMember* Team::Find(const std::string& userId) const {
  auto found = std::ranges::find(Members, userId, &TeamMember::UserId);
  return found == Members.end() ? nullptr : &*found;
}

TeamMember* Team::Find(const std::string& userId) { return const_cast<TeamMember*>(std::as_const(*this).Find(userId)); }

// Needs a team with members, since the result of the search is not checked.
const TeamMember& Team::Captain() const {
  return *std::ranges::find(Members, TeamRoleKind::Captain, &TeamMember::Role);
}

std::string Team::IconAssetName() const { return TeamIconRow{IconId}.AssetName(); }

const std::string& TeamIdOf(Call& call) { return call.Mine<TeamMembership>().TeamId; }

const Team* TeamOf(Call& call) { return call.Store.Find<Team>(TeamIdOf(call)); }

const Team& RequireRole(Call& call, TeamRoleKind lowest) {
  const Team* team = TeamOf(call);
  // A higher role has a smaller number, so a lowest of ViceCaptain lets the captain through too.
  Require(team && team->Find(call.UserId())->Role <= lowest, ErrorCodeKind::TeamUnauthorized);
  return *team;
}

Team& EditTeamAs(Call& call, TeamRoleKind lowest) { return call.Store.Edit<Team>(RequireRole(call, lowest).Id); }

const Team& GetTeam(Call& call, const std::string& teamId) {
  const Team* team = call.Store.Find<Team>(teamId);
  Require(team != nullptr, ErrorCodeKind::TeamTeamNotFound);
  return *team;
}

Team& FoundTeam(Call& call) {
  std::string id = std::to_string(call.Store.NextId("team"));
  Team& team = call.Store.Edit<Team>(id);
  // The id must be set before EnterTeam, which copies it into the player's membership.
  team = {.Id = id,
          .Name = call.Catalogue.Text("team.name"),
          .Introduction = call.Catalogue.Text("team.introduction"),
          .Notice = call.Catalogue.Text("team.notice")};
  EnterTeam(call, team, TeamRoleKind::Captain);
  return team;
}

void JoinTeam(Call& call, const std::string& teamId) {
  EnterTeam(call, call.Store.Edit<Team>(GetTeam(call, teamId).Id), TeamRoleKind::Member);
}

void LeaveTeam(Call& call, TeamExit exit) {
  Require(TeamOf(call) != nullptr, ErrorCodeKind::TeamAlreadyLeft);
  // Clears the membership but keeps the id, which the remaining steps need.
  const std::string teamId = std::exchange(call.Edit<TeamMembership>().TeamId, "");
  Team& team = call.Store.Edit<Team>(teamId);
  std::erase_if(team.Members, [&](const TeamMember& member) { return member.UserId == call.UserId(); });
  // The first of the highest role: the captain who stays, or the heir.
  auto highest = std::ranges::min_element(team.Members, {}, &TeamMember::Role);
  // With the captain gone and members in the order vice-captain A, vice-captain B, the first
  // smallest is A. If someone else left, the captain is found and stays. An empty list has no
  // heir.
  if (highest != team.Members.end()) highest->Role = TeamRoleKind::Captain;
  OnTeamLeft::Run(call, teamId, exit);
  if (!team.Members.empty()) return;
  DropProposalsOfTeam(call, teamId);
  OnTeamDissolved::Run(call, team);
  // Comes last, because team refers to the record and the hook above still reads it.
  call.Store.Erase<Team>(teamId);
}

void DissolveTeam(Call& call, const std::string& teamId) {
  // Goes through a copy, since each LeaveTeam shortens the list and the last one erases the team
  // itself.
  for (const TeamMember& member : std::vector(GetTeam(call, teamId).Members)) {
    LeaveTeam(call.For(member.UserId), TeamExit::Dissolved);
  }
}

}  // namespace server
