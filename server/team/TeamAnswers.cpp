/*
 * Turns teams, their members and the number of waiting proposals into the records sent to the
 * client. DescribeTeamTop puts the whole team window together from DescribeTeam, DescribeMembers
 * and the two counts, and works with or without a team. The same counts feed the badge on the home
 * screen. Nothing here changes a team or a proposal; who is looking is taken from the call, which
 * decides what is shown.
 */
#include "server/team/TeamAnswers.h"

#include <algorithm>

#include "game/net/records/Common.h"
#include "game/net/records/Home.h"
#include "server/core/Call.h"
#include "server/core/player/HomeButtons.h"
#include "server/core/player/Players.h"
#include "server/core/player/Progress.h"
#include "server/event/EventRules.h"
#include "server/team/TeamProposals.h"

namespace server {

namespace {

int ScoutsReceived(Call& call) { return static_cast<int>(ProposalsOfPlayer(call, ProposalKind::Scout).size()); }

// A plain member can read them, but not answer.
int OffersToAnswer(Call& call) {
  const Team* team = TeamOf(call);
  // The team was found through the player, so Find is used without a null test; the missing team
  // must be ruled out first.
  if (!team || team->Find(call.UserId())->Role == TeamRoleKind::Member) return 0;
  return static_cast<int>(ProposalsOfTeam(call, team->Id, ProposalKind::Offer).size());
}

// The team window writes "99+" itself.
Rec<CommonButtonResponse> ButtonCounting(int count) {
  // The button stays enabled at zero and then reads "0".
  Rec<CommonButtonResponse> button;
  button.Edit().StateKind = CommonButtonStateKind::Enabled;
  button.Edit().BadgeText = std::to_string(count);
  return button;
}

void CountProposalsAtHome(Call& call, HomeButtonsResponse& buttons) {
  if (!IsUnlocked(call, "team")) return;
  // Only one count can matter at a time: offers for a player in a team, scouts for one without.
  buttons.Team.Edit().BadgeText = BadgeText(TeamOf(call) ? OffersToAnswer(call) : ScoutsReceived(call));
}
const OnHomeButtons teamBadge(CountProposalsAtHome);

}  // namespace

// The call must be the viewer's, since its team decides whether the notice is filled in. Only the
// captain's profile is made through another Call.
Rec<TeamProfileResponse> DescribeTeam(Call& call, const Team& team) {
  return Rec<TeamProfileResponse>::New(
      TeamProfileResponse{.TeamId = team.Id,
                          .TeamIconAssetName = team.IconAssetName(),
                          .TeamName = team.Name,
                          .CaptainUserProfile = DescribeProfile(call.For(team.Captain().UserId)),
                          .CurrentUserCount = static_cast<int>(team.Members.size()),
                          .MaxUserCount = Team::Places,
                          .IsAutoApprove = team.IsAutoApprove,
                          .IsAutoLeave = team.IsAutoLeave,
                          .TeamIntroduction = team.Introduction,
                          .TeamNotice = team.Id == TeamIdOf(call) ? team.Notice : ""});
}

TeamTeamGetUserListResponse DescribeMembers(Call& call, const Team& team) {
  TeamTeamGetUserListResponse answer{.MaxUserCount = Team::Places, .MaxViceCaptainCount = Team::MostViceCaptains};
  for (const TeamMember& member : team.Members) {
    answer.UserList.emplace_back().Edit().UserProfile = DescribeProfile(call.For(member.UserId));
  }
  return answer;
}

TeamResponse DescribeTeamTop(Call& call) {
  const Team* team = TeamOf(call);
  // Without a team the record is still there but empty, and UserList stays empty too.
  TeamResponse top{.Team = team ? DescribeTeam(call, *team) : Rec<TeamProfileResponse>::New(),
                   .MyProfile = DescribeProfile(call),
                   .ScheduleKind = RankedScheduleOf(call)};
  if (team) top.UserList = DescribeMembers(call, *team).UserList;
  // The sort must be stable, so that members of equal role keep their order from DescribeMembers:
  // captain, member A, vice-captain, member B become captain, vice-captain, A, B.
  std::ranges::stable_sort(top.UserList, {}, [](const auto& member) { return member->UserProfile->Team->Role; });
  top.Buttons.Edit() = {.TeamCandidateButton = ButtonCounting(ScoutsReceived(call)),
                        .TeamMemberCandidateButton = ButtonCounting(OffersToAnswer(call))};
  return top;
}

}  // namespace server
