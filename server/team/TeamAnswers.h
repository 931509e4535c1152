#pragma once
#include "game/net/records/Teams.h"
#include "server/team/Teams.h"

namespace server {

// The notice is for its members only.
Rec<TeamProfileResponse> DescribeTeam(Call& call, const Team& team);
// The officers first.
TeamTeamGetUserListResponse DescribeMembers(Call& call, const Team& team);
// The player's team, or one without an id.
TeamResponse DescribeTeamTop(Call& call);

}  // namespace server
