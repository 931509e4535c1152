// The teams of the sample players, how these answer, and the teams of the situations.
#include "game/core/define/Team.h"
#include "server/core/Call.h"
#include "server/core/Clock.h"
#include "server/core/ControlOrder.h"
#include "server/core/Situation.h"
#include "server/core/player/Players.h"
#include "server/core/tables/TypedText.h"
#include "server/team/TeamIconRow.h"
#include "server/team/TeamProposals.h"
#include "server/team/Teams.h"

namespace server {

namespace {

struct SampleTeamRow {
  std::string Id;
  std::string Name, Introduction, Notice;
  int IconId = 1;
  bool IsAutoApprove = false;
  int FirstPlayer = 0, LastPlayer = 0;
  int ViceCaptains = 0;
  void Check(const Catalogue& catalogue) const {
    catalogue.Get<TeamIconRow>(IconId);
    for (const std::string& text : {Name, Introduction, Notice}) {
      Require(IsFitText(catalogue, text, Define::Team::Parameter::EditIntroductionMaxCount), "nobody could type that");
    }
    Require(FirstPlayer >= 1 && LastPlayer <= SamplePlayerCount, "no such sample player");
  }
  FIELDS(Id, Name, Introduction, Notice, IconId, IsAutoApprove, FirstPlayer, LastPlayer, ViceCaptains)
};
const Table<SampleTeamRow> sampleTeamTable("team/sample_teams");

// The row of the situation; the others are in every world, each led by its first player.
constexpr const char* CaptainsTeam = "captain";
constexpr const char* OpenTeamId = "1";
constexpr const char* AskingTeamId = "2";
// So that who plays a situation finds its offers and scouts still waiting.
constexpr engine::TimeSpan SituationsWait(1, 0, 0);

Call& SamplePlayer(Call& call, int number) { return call.For(SampleUserId(number)); }

// Of those in the row, all who are free; a second captain in the same world finds none.
Team& FoundSampleTeam(Call& captain, const SampleTeamRow& row) {
  Team& team = FoundTeam(captain);
  team.Name = row.Name;
  team.Introduction = row.Introduction;
  team.Notice = row.Notice;
  team.IconId = row.IconId;
  team.IsAutoApprove = row.IsAutoApprove;
  for (int number = row.FirstPlayer; number <= row.LastPlayer; number++) {
    if (!TeamOf(SamplePlayer(captain, number))) JoinTeam(SamplePlayer(captain, number), team.Id);
  }
  for (int i = 0, count = static_cast<int>(team.Members.size()); i < count; i++) {
    team.Members[i].JoinTime = captain.Now - engine::TimeSpan::FromDays(3 * (count - i));
    if (i >= 1 && i <= row.ViceCaptains) team.Members[i].Role = TeamRoleKind::ViceCaptain;
  }
  return team;
}

const OnNewWorld sampleTeams([](Call& call) {
  for (const SampleTeamRow& row : call.Catalogue.All<SampleTeamRow>()) {
    if (row.Id != CaptainsTeam) FoundSampleTeam(SamplePlayer(call, row.FirstPlayer), row);
  }
});

// An offer is answered by the team's captain, a scout by the player.
void AcceptWhatIsDue(Call& call, const std::vector<TeamProposal>& proposals) {
  for (const TeamProposal& proposal : proposals) {
    const Team& team = GetTeam(call, proposal.TeamId);
    const std::string& asked = proposal.Kind == ProposalKind::Offer ? team.Captain().UserId : proposal.UserId;
    if (call.Now < proposal.DueTime || call.Store.Get<Account>(asked).SampleNumber == 0 || team.IsFull()) continue;
    if (Call& player = call.For(proposal.UserId); !TeamOf(player)) JoinTeam(player, team.Id);
  }
}

const BeforeRule sampleAnswers([](Call& call) {
  const Team* team = TeamOf(call);
  AcceptWhatIsDue(
      call, team ? ProposalsOfTeam(call, team->Id, ProposalKind::Scout) : ProposalsOfPlayer(call, ProposalKind::Offer));
});

void JoinOpenTeam(Call& call) {
  if (!GetTeam(call, OpenTeamId).IsFull()) JoinTeam(call, OpenTeamId);
}

void LeadOwnTeam(Call& call) {
  const SampleTeamRow& row = call.Catalogue.Get<SampleTeamRow>(CaptainsTeam);
  Team& team = FoundSampleTeam(call, row);
  int number = row.LastPlayer;
  for (ProposalKind kind : {ProposalKind::Offer, ProposalKind::Offer, ProposalKind::Scout}) {
    if (Call& player = SamplePlayer(call, ++number); !TeamOf(player)) Propose(player, kind, team.Id, SituationsWait);
  }
}

void WaitForTeam(Call& call) {
  Propose(call, ProposalKind::Scout, OpenTeamId);
  Propose(call, ProposalKind::Offer, AskingTeamId, SituationsWait);
}

const SituationShare teamShares[] = {
    SituationShare({.Of = "regular", .Build = JoinOpenTeam, .Except = {"captain", "teamless"}}),
    SituationShare({.Of = "captain", .Build = LeadOwnTeam}),
    SituationShare({.Of = "teamless", .Build = WaitForTeam}),
};

// {"JoinTeam": "2"}: whether or not it asks. The player first leaves the present one; "" is none.
const ControlOrder joinTeamOrder(
    "JoinTeam", +[](Call& call, const std::string& teamId) {
      if (TeamOf(call)) LeaveTeam(call, TeamExit::Left);
      if (!teamId.empty()) JoinTeam(call, teamId);
    });

}  // namespace

}  // namespace server
