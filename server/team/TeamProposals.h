#pragma once
#include <string>
#include <vector>

#include "engine/files/DateTime.h"
#include "engine/reflect/Enum.h"
#include "server/core/fwd.h"

// What waits between a team and a player without one: the player's offer to join, or the team's scout.
namespace server {

enum class ProposalKind { Offer, Scout };
ENUM_NAMES(ProposalKind, Offer, Scout)

struct TeamProposal {
  static constexpr int MostOfPlayer = 5, MostOfTeam = 10;  // of each kind

  ProposalKind Kind = ProposalKind::Offer;
  std::string TeamId, UserId;
  engine::DateTime DueTime;  // when a sample player says yes
  FIELDS(Kind, TeamId, UserId, DueTime)
};

// The oldest first.
std::vector<TeamProposal> ProposalsOfPlayer(Call& call, ProposalKind kind);
std::vector<TeamProposal> ProposalsOfTeam(Call& call, const std::string& teamId, ProposalKind kind);

// In these three the call is that of the player without a team, whoever acts.
bool HasProposal(Call& call, ProposalKind kind, const std::string& teamId);
// One that waits already stays as it is. Refuses when either side has too many.
void Propose(Call& call, ProposalKind kind, const std::string& teamId, engine::TimeSpan samplesWait = {0, 1, 0});
// Refuses when there is none.
void DropProposal(Call& call, ProposalKind kind, const std::string& teamId);

void DropProposalsOfPlayer(Call& call);
void DropProposalsOfTeam(Call& call, const std::string& teamId);

// Whether the team of the call's player has scouted that one.
bool HasScouted(Call& call, const std::string& userId);

}  // namespace server
