#pragma once
#include <string>
#include <vector>

#include "engine/files/DateTime.h"
#include "game/net/records/Profiles.h"
#include "server/core/Hook.h"

// Who is in which team. Only the functions below change that, so that a player is in at most one team and each team has
// one captain.
namespace server {

struct TeamMember {
  std::string UserId;
  TeamRoleKind Role = TeamRoleKind::Member;
  engine::DateTime JoinTime;
  FIELDS(UserId, Role, JoinTime)
};

// By its id: call.Store.All<Team>() is all of them.
struct Team {
  static constexpr int Places = 20, MostViceCaptains = 4;

  std::string Id;
  std::string Name, Introduction, Notice;
  int IconId = 1;
  bool IsAutoApprove = false;
  bool IsAutoLeave = false;
  std::vector<TeamMember> Members;  // the longest-serving first
  int LastRaidWeek = -1;            // in which it has fought; set by the raid

  // Null for an outsider.
  const TeamMember* Find(const std::string& userId) const;
  TeamMember* Find(const std::string& userId);
  const TeamMember& Captain() const;
  bool IsFull() const { return std::ssize(Members) >= Places; }
  std::string IconAssetName() const;
  FIELDS(Id, Name, Introduction, Notice, IconId, IsAutoApprove, IsAutoLeave, Members, LastRaidWeek)
};

// Of the player; empty and null without a team. Both only read.
const std::string& TeamIdOf(Call& call);
const Team* TeamOf(Call& call);
// For the rules of the team window. They refuse with TeamUnauthorized who has no team or a lower role.
const Team& RequireRole(Call& call, TeamRoleKind lowest);
Team& EditTeamAs(Call& call, TeamRoleKind lowest);
// Refuses with TeamTeamNotFound.
const Team& GetTeam(Call& call, const std::string& teamId);

// The player becomes its captain. Both refuse who has a team, and drop the player's offers and scouts.
Team& FoundTeam(Call& call);
// Refuses a full one.
void JoinTeam(Call& call, const std::string& teamId);

enum class TeamExit { Left, Removed, Dissolved };
// A captain's post goes to the longest-serving vice-captain, else member. The last one takes the team along.
void LeaveTeam(Call& call, TeamExit exit);
void DissolveTeam(Call& call, const std::string& teamId);

// With the team's id. The call is that of the player who is now in it, or no longer; founding is joining too.
using OnTeamJoined = Hook<struct TeamJoinedTag, const std::string&>;
using OnTeamLeft = Hook<struct TeamLeftTag, const std::string&, TeamExit>;
// All have left; the record goes after this.
using OnTeamDissolved = Hook<struct TeamDissolvedTag, const Team&>;

}  // namespace server
