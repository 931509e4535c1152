#pragma once
#include "game/net/records/Teams.h"
#include "server/team/Teams.h"

namespace server {

// The notice is for its members only.
Rec<TeamProfileResponse> DescribeTeam(Call& call, const Team& team);
// The longest-serving first, so that a row stays in its place when its role changes.
TeamTeamGetUserListResponse DescribeMembers(Call& call, const Team& team);
// The player's team, or one without an id. Here the officers come first.
TeamResponse DescribeTeamTop(Call& call);

}  // namespace server
