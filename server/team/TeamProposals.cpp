/*
 * Keeps the offers and scouts that wait between players and teams. Each is stored twice, under the
 * player and under the team, and Propose and EraseProposal always write both lists, which must
 * stay equal. The calling player is the one the proposal is about, for scouts as well, so
 * officers' actions have to pass that player's Call.
 */
#include "server/team/TeamProposals.h"

#include <algorithm>

#include "server/core/Call.h"
#include "server/team/Teams.h"

namespace server {

namespace {

// Each proposal stands in both, so that neither side has to look through the world.
struct PlayerProposals {
  std::vector<TeamProposal> Waiting;
  FIELDS(Waiting)
};
struct TeamProposals {
  std::vector<TeamProposal> Waiting;
  FIELDS(Waiting)
};

// The same three refusals exist for offers and for scouts, so the checks below are written once
// and RefusalsOf picks the codes.
struct ProposalRefusals {
  ErrorCodeKind PlayerHasTooMany, TeamHasTooMany, Missing;
};

ProposalRefusals RefusalsOf(ProposalKind kind) {
  using enum ErrorCodeKind;
  if (kind == ProposalKind::Scout) return {TeamUserReceivedScoutCountMax, TeamTeamSendScoutCountMax, TeamScoutNotFound};
  return {TeamUserSendJoinOfferCountMax, TeamTeamReceivedJoinOfferCountMax, TeamJoinOfferNotFound};
}

// The list is taken by value, so filtering leaves the stored one whole, and callers may change
// proposals while they go through the result.
std::vector<TeamProposal> OfKind(std::vector<TeamProposal> proposals, ProposalKind kind) {
  std::erase_if(proposals, [&](const TeamProposal& proposal) { return proposal.Kind != kind; });
  return proposals;
}

// Kind, team and player together identify a proposal; the due time is not compared, so
// DropProposal can leave it out.
void EraseProposal(Call& call, const TeamProposal& gone) {
  auto isIt = [&](const TeamProposal& proposal) {
    return proposal.Kind == gone.Kind && proposal.TeamId == gone.TeamId && proposal.UserId == gone.UserId;
  };
  std::erase_if(call.Store.Edit<PlayerProposals>(gone.UserId).Waiting, isIt);
  std::erase_if(call.Store.Edit<TeamProposals>(gone.TeamId).Waiting, isIt);
}

}  // namespace

std::vector<TeamProposal> ProposalsOfPlayer(Call& call, ProposalKind kind) {
  return OfKind(call.Mine<PlayerProposals>().Waiting, kind);
}

std::vector<TeamProposal> ProposalsOfTeam(Call& call, const std::string& teamId, ProposalKind kind) {
  return OfKind(call.Store.Get<TeamProposals>(teamId).Waiting, kind);
}

bool HasProposal(Call& call, ProposalKind kind, const std::string& teamId) {
  return std::ranges::any_of(call.Mine<PlayerProposals>().Waiting, [&](const TeamProposal& proposal) {
    return proposal.Kind == kind && proposal.TeamId == teamId;
  });
}

void Propose(Call& call, ProposalKind kind, const std::string& teamId, engine::TimeSpan samplesWait) {
  // A repeat changes nothing and keeps the first due time. It comes before the limits, so a full
  // list does not refuse what already stands in it.
  if (HasProposal(call, kind, teamId)) return;
  // The limits count each kind apart: a player with the most offers can still receive scouts.
  Require(std::ssize(ProposalsOfPlayer(call, kind)) < TeamProposal::MostOfPlayer, RefusalsOf(kind).PlayerHasTooMany);
  Require(std::ssize(ProposalsOfTeam(call, teamId, kind)) < TeamProposal::MostOfTeam, RefusalsOf(kind).TeamHasTooMany);
  const TeamProposal proposal{kind, teamId, call.UserId(), call.Now + samplesWait};
  call.Edit<PlayerProposals>().Waiting.push_back(proposal);
  call.Store.Edit<TeamProposals>(teamId).Waiting.push_back(proposal);
}

void DropProposal(Call& call, ProposalKind kind, const std::string& teamId) {
  // HasPlayer is asked first, because the id behind the call may come from a request and belong to
  // nobody; such an id gets the same refusal as a missing proposal.
  Require(call.HasPlayer() && HasProposal(call, kind, teamId), RefusalsOf(kind).Missing);
  EraseProposal(call, {.Kind = kind, .TeamId = teamId, .UserId = call.UserId()});
}

void DropProposalsOfPlayer(Call& call) {
  // The loop runs over a copy, since EraseProposal shrinks the very list it would be reading.
  for (const TeamProposal& proposal : std::vector(call.Mine<PlayerProposals>().Waiting)) EraseProposal(call, proposal);
}

void DropProposalsOfTeam(Call& call, const std::string& teamId) {
  for (const TeamProposal& proposal : std::vector(call.Store.Get<TeamProposals>(teamId).Waiting)) {
    EraseProposal(call, proposal);
  }
  // The team's record goes last: its list is what tells which players still hold the other half.
  call.Store.Erase<TeamProposals>(teamId);
}

bool HasScouted(Call& call, const std::string& userId) {
  return HasProposal(call.For(userId), ProposalKind::Scout, TeamIdOf(call));
}

}  // namespace server
