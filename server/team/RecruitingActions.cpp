// How players and teams find each other: searches, offers and scouts.
#include <algorithm>

#include "game/core/define/Api.h"
#include "server/arena/ArenaRank.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/player/Levels.h"
#include "server/core/player/Players.h"
#include "server/core/player/Progress.h"
#include "server/core/tables/TypedText.h"
#include "server/team/TeamAnswers.h"
#include "server/team/TeamProposals.h"

namespace server {

namespace {

// These cap the lists only after sorting, so what is cut off is the tail of the wanted order.
constexpr size_t MostSearchResults = 50, MostRecommended = 10;

// RequireRole both finds the caller's team and refuses who has none, so any member may read the
// list, officer or not.
std::vector<Rec<UserProfileResponse>> PlayersProposed(Call& call, ProposalKind kind) {
  std::vector<Rec<UserProfileResponse>> players;
  for (const TeamProposal& proposal : ProposalsOfTeam(call, RequireRole(call, TeamRoleKind::Member).Id, kind)) {
    // The profile is described through the proposing player's own Call; the caller's would
    // describe the reader instead.
    players.push_back(DescribeProfile(call.For(proposal.UserId)));
  }
  return players;
}

// The other side of PlayersProposed: it reads the caller's own proposals, so it needs no team.
std::vector<Rec<TeamProfileResponse>> TeamsProposed(Call& call, ProposalKind kind) {
  std::vector<Rec<TeamProfileResponse>> teams;
  for (const TeamProposal& proposal : ProposalsOfPlayer(call, kind)) {
    teams.push_back(DescribeTeam(call, GetTeam(call, proposal.TeamId)));
  }
  return teams;
}

// The check and the lookup in one: whoever gets an id back may answer and send proposals for that
// team. The reference points into the team itself, so it must not outlive it.
const std::string& TeamIdOfOfficer(Call& call) { return RequireRole(call, TeamRoleKind::ViceCaptain).Id; }

TeamJoinOfferGetUserListResponse ListApplicants(Call& call) {
  return {.MaxOfferedJoinCount = TeamProposal::MostOfTeam, .UserList = PlayersProposed(call, ProposalKind::Offer)};
}

TeamJoinOfferGetTeamListResponse ListOffersSent(Call& call) {
  return {.MaxOfferedJoinCount = TeamProposal::MostOfPlayer, .TeamList = TeamsProposed(call, ProposalKind::Offer)};
}

// A team that approves by itself takes the player at once and no proposal is stored; otherwise an
// offer waits for an officer. The answer shows the new team in the first case and still none in
// the second.
TeamResponse SendOffer(Call& call, const TeamJoinOfferSendRequest& request) {
  RequireUnlocked(call, "team");
  Require(!TeamOf(call), ErrorCodeKind::TeamAlreadyInTeam);
  const Team& team = GetTeam(call, request.TeamId);
  // This stands before the choice below, so a full team takes no waiting offers either.
  Require(!team.IsFull(), ErrorCodeKind::TeamMemberCountMax);
  if (team.IsAutoApprove) {
    JoinTeam(call, team.Id);
  } else {
    Propose(call, ProposalKind::Offer, team.Id);
  }
  return DescribeTeamTop(call);
}

// GetTeam settles that the team exists before the offer is looked for; without such an offer
// DropProposal refuses with TeamJoinOfferNotFound.
void CancelOffer(Call& call, const TeamJoinOfferCancelRequest& request) {
  Require(!TeamOf(call), ErrorCodeKind::TeamAlreadyInTeam);
  DropProposal(call, ProposalKind::Offer, GetTeam(call, request.TeamId).Id);
}

void ApproveOffer(Call& call, const TeamJoinOfferApplyRequest& request) {
  const std::string& teamId = TeamIdOfOfficer(call);
  // Dropping comes first because it is also the check: it refuses unless this player has an offer
  // waiting at the officer's team. Without it an officer could pull in a player who never asked.
  DropProposal(call.For(request.UserId), ProposalKind::Offer, teamId);
  JoinTeam(call.For(request.UserId), teamId);
}

void DenyOffer(Call& call, const TeamJoinOfferDenyRequest& request) {
  // The proposal is filed under the applicant, so it is dropped through that player's Call, while
  // the team id comes from the officer's.
  DropProposal(call.For(request.UserId), ProposalKind::Offer, TeamIdOfOfficer(call));
}

TeamScoutGetUserListResponse ListScouted(Call& call) {
  return {.MaxScoutCount = TeamProposal::MostOfTeam, .UserList = PlayersProposed(call, ProposalKind::Scout)};
}

TeamScoutGetTeamListResponse ListScoutsReceived(Call& call) { return {TeamsProposed(call, ProposalKind::Scout)}; }

// Scouting the same player twice is no error: Propose returns early when the scout already stands,
// and the officer gets the unchanged list.
TeamScoutGetUserListResponse SendScout(Call& call, const TeamScoutSendRequest& request) {
  const std::string& teamId = TeamIdOfOfficer(call);
  // The id comes straight from the request, so it is checked before a Call is made for it.
  Require(PlayerExists(call, request.UserId), ErrorCodeKind::TeamInvalidRequest);
  Call& player = call.For(request.UserId);
  Require(!TeamOf(player), ErrorCodeKind::TeamSendScoutAlreadyInTeamUser);
  // Propose files under the user of the Call it is given, which must be the scouted player and not
  // the officer.
  Propose(player, ProposalKind::Scout, teamId);
  return ListScouted(call);
}

TeamScoutGetUserListResponse CancelScout(Call& call, const TeamScoutCancelRequest& request) {
  // Any officer of the team may withdraw a scout, as no record is kept of who sent it.
  DropProposal(call.For(request.UserId), ProposalKind::Scout, TeamIdOfOfficer(call));
  return ListScouted(call);
}

TeamResponse AcceptScout(Call& call, const TeamScoutApplyRequest& request) {
  RequireUnlocked(call, "team");
  // As in ApproveOffer, the drop proves that the scout exists. Without it a player could enter any
  // team by its id, past its approval.
  DropProposal(call, ProposalKind::Scout, GetTeam(call, request.TeamId).Id);
  JoinTeam(call, request.TeamId);
  return DescribeTeamTop(call);
}

void DenyScout(Call& call, const TeamScoutDenyRequest& request) {
  DropProposal(call, ProposalKind::Scout, GetTeam(call, request.TeamId).Id);
}

// What a search leaves empty holds for all.
bool IsSought(const std::string& id, const std::string& name, const std::string& soughtId,
              const std::string& namePart) {
  // The id has to match as a whole, the name only in part and with the same case: "ar" finds
  // "Stars" but not "ARC". An empty name part needs no test of its own, since find then returns 0
  // and not npos.
  return (soughtId.empty() || id == CodeIn(soughtId)) && name.find(namePart) != std::string::npos;
}

// Those with room first, and among them the newest, which need members most.
TeamTeamSearchResponse SearchTeams(Call& call, const TeamTeamSearchRequest& request) {
  std::vector<const Team*> found;
  for (auto [teamId, team] : call.Store.All<Team>()) {
    if (IsSought(teamId, team.Name, request.TeamId, request.Name)) found.push_back(&team);
  }
  // False sorts before true, and the negated id puts the higher number first: with 3 full and 5
  // and 7 open, the order is 7, 5, 3. Every team id must be a number, or std::stoi throws.
  std::ranges::sort(found, {}, [](const Team* team) { return std::pair(team->IsFull(), -std::stoi(team->Id)); });
  // The min keeps resize from lengthening a short list with null pointers: 3 found stay 3, 80
  // become 50.
  found.resize(std::min(found.size(), MostSearchResults));
  TeamTeamSearchResponse answer;
  for (const Team* team : found) {
    answer.TeamList.emplace_back().Edit() = {.TeamProfile = DescribeTeam(call, *team),
                                             .HasSendJoinOffer = HasProposal(call, ProposalKind::Offer, team->Id)};
  }
  return answer;
}

// The first `most` in the order of the key.
template <class Key>
TeamUserSearchResponse DescribeFoundPlayers(Call& call, std::vector<std::pair<Key, std::string>> found, size_t most) {
  // Pairs compare by key first and then by user id, so equal keys still give a fixed order. The
  // ids compare as text, "10" before "9".
  std::ranges::sort(found);
  found.resize(std::min(found.size(), most));
  TeamUserSearchResponse answer;
  for (auto& [key, userId] : found) {
    Call& player = call.For(userId);
    // Both scout flags are read from the found player's side: whether the caller's team has a
    // scout there, and whether the player holds as many as Propose allows, so that another would
    // be refused.
    answer.UserList.emplace_back().Edit() = {
        .UserProfile = DescribeProfile(player),
        .HasScouted = HasScouted(call, userId),
        .HasReceivedScoutCountMax =
            std::ssize(ProposalsOfPlayer(player, ProposalKind::Scout)) >= TeamProposal::MostOfPlayer};
  }
  // The choices for the rank filter run from the category of a default ArenaRank down to 1; a
  // start at 3 would give 3, 2, 1. They do not depend on the players found, so an empty result
  // carries them too.
  for (ArenaRank rank; rank.Category > 0; rank.Category--) {
    answer.SelectableSabbathRankCategoryList.emplace_back().Edit() = {
        .SabbathRankCategoryId = static_cast<TeamSearchSabbathRankCategoryKind>(rank.Category),
        .Name = rank.CategoryName(call.Catalogue),
        .IconAssetName = rank.AssetName()};
  }
  return answer;
}

// Those without a team first, and among them who was here last. Only the id finds the caller.
TeamUserSearchResponse SearchPlayers(Call& call, const TeamUserSearchRequest& request) {
  const std::vector<std::string>& categories = request.SabbathRankCategoryList;
  std::vector<std::pair<std::pair<bool, double>, std::string>> found;
  for (auto [userId, account] : call.Store.All<Account>()) {
    if (!IsSought(userId, account.Name, request.UserId, request.Name)) continue;
    // Past IsSought, a filled id can only be the caller's own here, so a search by name or rank
    // leaves the caller out.
    if (userId == call.UserId() && request.UserId.empty()) continue;
    // The request lists its categories as text, so the player's category is turned into text to
    // compare. An empty list lets every rank through.
    std::string category = std::to_string(ArenaRank::Of(call.Store.Get<ArenaStanding>(userId).Score).Category);
    if (!categories.empty() && std::ranges::find(categories, category) == categories.end()) continue;
    // The key is whether the player has a team, then the seconds since the last login. Teamless
    // players seen 600 and 60 seconds ago and a team member seen 5 seconds ago come out as 60,
    // 600, 5.
    found.push_back({{TeamOf(call.For(userId)) != nullptr, (call.Now - account.LastLoginTime).TotalSeconds()}, userId});
  }
  return DescribeFoundPlayers(call, std::move(found), MostSearchResults);
}

// Those without a team who are nearest in level.
TeamUserSearchResponse RecommendPlayers(Call& call) {
  // The key is the distance in levels, up or down: for a caller at 20, players at 18, 25 and 21
  // have 2, 5 and 1 and are listed as 21, 18, 25.
  std::vector<std::pair<int, std::string>> found;
  for (auto [userId, account] : call.Store.All<Account>()) {
    Call& player = call.For(userId);
    if (userId != call.UserId() && !TeamOf(player))
      found.emplace_back(std::abs(LevelOf(player) - LevelOf(call)), userId);
  }
  return DescribeFoundPlayers(call, std::move(found), MostRecommended);
}

// Apply means yes from whoever was asked: an officer for an offer, the player for a scout. Hence
// the two entries lead to handlers with different rights.
const ActionTable recruitingActions{
    {Define::Api::TeamAction::JoinOfferCategory::GetUserList, ListApplicants},
    {Define::Api::TeamAction::JoinOfferCategory::GetTeamList, ListOffersSent},
    {Define::Api::TeamAction::JoinOfferCategory::Send, SendOffer},
    {Define::Api::TeamAction::JoinOfferCategory::Cancel, CancelOffer},
    {Define::Api::TeamAction::JoinOfferCategory::Apply, ApproveOffer},
    {Define::Api::TeamAction::JoinOfferCategory::Deny, DenyOffer},
    {Define::Api::TeamAction::ScoutCategory::GetUserList, ListScouted},
    {Define::Api::TeamAction::ScoutCategory::GetTeamList, ListScoutsReceived},
    {Define::Api::TeamAction::ScoutCategory::Send, SendScout},
    {Define::Api::TeamAction::ScoutCategory::Cancel, CancelScout},
    {Define::Api::TeamAction::ScoutCategory::Apply, AcceptScout},
    {Define::Api::TeamAction::ScoutCategory::Deny, DenyScout},
    {Define::Api::TeamAction::TeamSearchCategory::Root, SearchTeams},
    {Define::Api::TeamAction::UserSearchCategory::Root, SearchPlayers},
    {Define::Api::TeamAction::UserSearchCategory::Recommend, RecommendPlayers},
};

}  // namespace

}  // namespace server
