/*
 * Plays the rules of teams against a server: what each role may do, which settings are refused,
 * how offers and scouts are limited and answered, when the raid forbids leaving, and whether a
 * kill can leave a team half changed. Tests begin in a named world, send requests as the current
 * client and compare error codes. To arrange what other players do, they call the functions of
 * Teams.h and TeamProposals.h directly on the Call of a sample player, which passes by the rules
 * of the requests. ExpectWholeTeams then checks that member lists and the players' own records
 * still agree.
 */
#include <signal.h>
#include <sys/wait.h>

#include <random>

#include "game/core/define/Team.h"
#include "game/net/records/Common.h"
#include "server/RulesTest.h"
#include "server/core/player/Players.h"
#include "server/team/TeamAnswers.h"
#include "server/team/TeamProposals.h"

namespace server {
namespace {

using enum ErrorCodeKind;
// The zero value of the codes, which the tests expect from a request that is not refused.
constexpr ErrorCodeKind Done{};

// What the requests of teams can hold.
struct TeamOrder {
  std::string UserId, TeamId, Text, Name;
  // The icon and both flags differ from those of a new Team (1, false, false), so that sending
  // them shows as a change in StateOfTeam.
  int TeamIconId = 3;
  bool IsAutoApprove = true, IsAutoLeave = true;
  std::vector<std::string> SabbathRankCategoryList;
  FIELDS(UserId, TeamId, Text, Name, TeamIconId, IsAutoApprove, IsAutoLeave, SabbathRankCategoryList)
};

// In "captain" the player leads team 4 with 37 as vice-captain; 40 and 41 have asked to join, 42 is scouted.
class TeamRulesTest : public RulesTest {
protected:
  static TeamOrder To(int sample) { return {.UserId = SampleUserId(sample)}; }
  static TeamOrder ToTeam(const char* teamId) { return {.TeamId = teamId}; }

  ErrorCodeKind Try(const std::string& action, const TeamOrder& order = {}) { return CodeOf("Team/" + action, order); }
  Response Do(const std::string& action, const TeamOrder& order = {}) { return Ask("Team/" + action, order); }
  // Try sends through _client, so the other client takes its place for one request. The second
  // swap gives both back, with whatever the request changed in them.
  ErrorCodeKind TryAs(Client& other, const std::string& action, const TeamOrder& order = {}) {
    std::swap(_client, other);
    ErrorCodeKind code = Try(action, order);
    std::swap(_client, other);
    return code;
  }
  Call& Sample(int number) { return Player().For(SampleUserId(number)); }
  const Team& TeamNumbered(const char* teamId) { return GetTeam(Player(), teamId); }

  // The team and all that waits for it.
  std::string StateOfTeam() {
    const Team* team = Player().Store.Find<Team>("4");
    // Unlike any JSON, so that dissolving the team counts as a change too.
    if (!team) return "dissolved";
    return engine::Json::Write(*team) + engine::Json::Write(ProposalsOfTeam(Player(), "4", ProposalKind::Offer)) +
           engine::Json::Write(ProposalsOfTeam(Player(), "4", ProposalKind::Scout));
  }

  // Membership is stored twice, in the team's list and with the player, so both directions are
  // compared. The map is filled from the lists first and then held against every account.
  void ExpectWholeTeams() {
    std::map<std::string, std::string> teamOf;
    for (auto [teamId, team] : Player().Store.All<Team>()) {
      EXPECT_EQ(std::ranges::count(team.Members, TeamRoleKind::Captain, &TeamMember::Role), 1) << teamId;
      // emplace refuses a key it already holds, so a player who is in two teams, or twice in one,
      // fails here.
      for (auto& member : team.Members) EXPECT_TRUE(teamOf.emplace(member.UserId, teamId).second) << member.UserId;
    }
    for (auto [userId, account] : Player().Store.All<Account>()) {
      // For a player in no list operator[] gives an empty string, which is also what TeamIdOf
      // gives without a team.
      EXPECT_EQ(TeamIdOf(Player().For(userId)), teamOf[userId]) << userId;
    }
  }
};

TEST_F(TeamRulesTest, EachRoleCanDoOnlyItsOwn) {
  constexpr ErrorCodeKind No = TeamUnauthorized, Gone = TeamAlreadyLeft;
  struct Case {
    const char* Action;
    TeamOrder Request;
    // Whether a success alters team 4 or its proposals. It is false for JoinOffer/Send, which goes
    // to team 2.
    bool Changes;
    ErrorCodeKind Codes[5];  // without a team, member, vice-captain, captain, captain of another team
  };
  // Try puts "Team/" before the action, so the first row asks for Team/Team/GetUserList. In the
  // row of JoinOffer/Apply the captain of another team gets TeamJoinOfferNotFound: the role
  // suffices, but the offer of 40 waits at team 4.
  const Case cases[] = {
      {"Team/GetUserList", ToTeam("4"), false, {No, Done, Done, Done, No}},
      {"Team/Create", {}, false, {Done, TeamAlreadyInTeam, TeamAlreadyInTeam, TeamAlreadyInTeam, TeamAlreadyInTeam}},
      {"Team/Delete", {}, true, {No, No, No, Done, Done}},
      {"Team/Leave", {}, true, {Gone, Done, Done, Done, Done}},
      {"Setting/GetIconList", {}, false, {No, No, Done, Done, Done}},
      {"Setting/SetIcon", {}, true, {No, No, Done, Done, Done}},
      {"Setting/SetName", {.Text = "ほし"}, true, {No, No, Done, Done, Done}},
      {"Setting/SetIntroduction", {}, true, {No, No, Done, Done, Done}},
      {"Setting/SetNotice", {}, true, {No, No, Done, Done, Done}},
      {"Setting/SetAutoApprove", {}, true, {No, No, Done, Done, Done}},
      {"Setting/SetAutoLeave", {}, true, {No, No, Done, Done, Done}},
      {"Admin/AssignCaptain", To(38), true, {No, No, No, Done, Gone}},
      {"Admin/AssignViceCaptain", To(38), true, {No, No, No, Done, Gone}},
      {"Admin/DismissViceCaptain", To(37), true, {No, No, No, Done, Gone}},
      {"Admin/ResignViceCaptain", {}, true, {No, No, Done, No, No}},
      {"Admin/RemoveUser", To(37), true, {No, No, Done, Done, Gone}},
      {"JoinOffer/GetUserList", {}, false, {No, Done, Done, Done, Done}},
      {"JoinOffer/Apply", To(40), true, {No, No, Done, Done, TeamJoinOfferNotFound}},
      {"JoinOffer/Deny", To(40), true, {No, No, Done, Done, TeamJoinOfferNotFound}},
      {"JoinOffer/Send",
       ToTeam("2"),
       false,
       {Done, TeamAlreadyInTeam, TeamAlreadyInTeam, TeamAlreadyInTeam, TeamAlreadyInTeam}},
      {"Scout/GetUserList", {}, false, {No, Done, Done, Done, Done}},
      {"Scout/Send", To(41), true, {No, No, Done, Done, Done}},
      {"Scout/Cancel", To(42), true, {No, No, Done, Done, TeamScoutNotFound}},
  };
  Begin("results");
  const std::string userId = _client.UserId;
  for (int role = 0; role < 5; role++) {
    // Everything is put back before each case, which is quicker than a new world.
    for (const Case& test : cases) {
      SCOPED_TRACE(std::string(test.Action) + " in role " + std::to_string(role));
      // Goes first, since the player may lead a team of their own or be in team 4. The id is
      // copied because leaving clears the membership it is read from.
      if (TeamOf(Player())) DissolveTeam(Player(), std::string(TeamIdOf(Player())));
      // Still there when the player was not in it or has just left. Dissolving it also frees 37 to
      // 39, whom JoinTeam would otherwise refuse below.
      if (Player().Store.Find<Team>("4")) DissolveTeam(Player(), "4");
      for (int number = 37; number <= 42; number++) DropProposalsOfPlayer(Sample(number));
      // Written straight into the store to keep the id 4, which FoundTeam would not give again. It
      // has no members yet, and "a" and "b" let an empty text count as a change.
      Team& team = Player().Store.Edit<Team>("4") = {.Id = "4", .Introduction = "a", .Notice = "b"};
      // The order fixes the places used below: 39 is Members[0], 37 is Members[1] and 38 stays a
      // plain member.
      for (int number : {39, 37, 38}) JoinTeam(Sample(number), "4");
      // In role 3 the player is the captain, so 39 steps back to keep the team at one captain.
      team.Members[0].Role = role == 3 ? TeamRoleKind::Member : TeamRoleKind::Captain;
      team.Members[1].Role = TeamRoleKind::ViceCaptain;
      Propose(Sample(40), ProposalKind::Offer, "4");
      Propose(Sample(42), ProposalKind::Scout, "4");
      if (role >= 1 && role <= 3) {
        JoinTeam(Player(), "4");
        // The enum counts down from the highest role: role 1 gives 3, a member; 2 gives 2, a
        // vice-captain; 3 gives 1, the captain.
        team.Find(userId)->Role = static_cast<TeamRoleKind>(4 - role);
      }
      if (role == 4) FoundTeam(Player());

      std::string before = StateOfTeam();
      EXPECT_EQ(Try(test.Action, test.Request), test.Codes[role]);
      // In role 4 a success changes the player's own team, so team 4 has to stay as it was. A
      // refused request must not change it either.
      EXPECT_EQ(StateOfTeam() != before, test.Changes && test.Codes[role] == Done && role != 4);
      ExpectWholeTeams();
    }
  }
}

TEST_F(TeamRulesTest, BadSettingsAndWrongRolesAreRefused) {
  Begin("captain");
  // Empty, a full-width space, 14 letters, a line break, an emoji and Hangul. The last is three
  // plain hiragana, so neither its length nor its letters are what refuses it.
  for (const char* name : {"", "　", "あいうえおかきくけこさしすせ", "ほ\nし", "ほし😀", "별", "のろま"}) {
    EXPECT_EQ(Try("Setting/SetName", {.Text = name}), TeamInvalidRequest) << name;
  }
  EXPECT_EQ(Try("Setting/SetNotice", {.Text = std::string(301, 'a')}), TeamInvalidRequest);
  EXPECT_EQ(Try("Setting/SetIcon", {.TeamIconId = 13}), TeamInvalidRequest);
  EXPECT_EQ(Try("Admin/AssignViceCaptain", To(37)), TeamInvalidRequest);
  EXPECT_EQ(Try("Admin/DismissViceCaptain", To(38)), TeamInvalidRequest);
  EXPECT_EQ(Try("Admin/RemoveUser", {.UserId = _client.UserId}), TeamInvalidRequest);
  EXPECT_EQ(Try("Scout/Send", {.UserId = "7"}), TeamInvalidRequest);
  EXPECT_EQ(Try("Scout/Send", To(1)), TeamSendScoutAlreadyInTeamUser);
  EXPECT_EQ(Try("Scout/Cancel", {}), TeamScoutNotFound);

  for (int number : {40, 41}) Do("JoinOffer/Apply", To(number));
  // With 37 these make four, Team::MostViceCaptains, so 41 is one too many.
  for (int number : {38, 39, 40}) Do("Admin/AssignViceCaptain", To(number));
  EXPECT_EQ(Try("Admin/AssignViceCaptain", To(41)), TeamViceCaptainCountMax);
  Do("Admin/AssignCaptain", To(40));
  // Handing over the post leaves the old captain a vice-captain. That role may remove users, so
  // the refusal below is TeamInvalidRequest and not TeamUnauthorized: its target is the captain.
  EXPECT_EQ(TeamNumbered("4").Find(_client.UserId)->Role, TeamRoleKind::ViceCaptain);
  EXPECT_EQ(Try("Admin/RemoveUser", To(40)), TeamInvalidRequest);
}

TEST_F(TeamRulesTest, TheRaidsPhaseDecidesWhoMayLeave) {
  Begin("captain");
  // Without a vice-captain the heir has to be found among the plain members, which the check of
  // Captain() below relies on.
  Do("Admin/DismissViceCaptain", To(37));
  EXPECT_EQ(Try("Team/Delete"), TeamTeamRaidRestrictDeleteTeam);
  SetTime("2030-01-07 03:00:00");
  for (const char* action : {"Team/Leave", "Team/Delete", "Admin/RemoveUser"}) {
    EXPECT_EQ(Try(action, To(38)), TeamTeamRaidRestrictInDistributeReward) << action;
  }
  SetTime("2030-01-07 04:00:00");
  EXPECT_EQ(Do("Team").TeamResponse->ScheduleKind, QuestSelectorQuestScheduleKind::InResultAnnouncement);
  // The refusal has another code in this phase than in the hour before.
  EXPECT_EQ(Try("Team/Leave"), TeamInvalidRequest);
  SetTime("2030-01-07 05:00:00");
  EXPECT_EQ(Do("Team/Leave").TeamResponse->Team->TeamId, "");
  EXPECT_EQ(TeamNumbered("4").Captain().UserId, SampleUserId(37));

  // A vice-captain goes before a member who has served longer.
  Player().Store.Edit<Team>("4").Find(SampleUserId(39))->Role = TeamRoleKind::ViceCaptain;
  // Called directly, so the raid's phase plays no part.
  LeaveTeam(Sample(37), TeamExit::Left);
  EXPECT_EQ(TeamNumbered("4").Captain().UserId, SampleUserId(39));
  // The player has left team 4, but DissolveTeam acts through the Call of each member and needs no
  // role. The last to leave takes the waiting offer of 40 along.
  DissolveTeam(Player(), "4");
  EXPECT_TRUE(ProposalsOfPlayer(Sample(40), ProposalKind::Offer).empty());
  ExpectWholeTeams();
}

TEST_F(TeamRulesTest, OfTwoApprovalsForTheLastPlaceOneCounts) {
  Begin("captain");
  Client vice = AddPlayer("teamless");
  JoinTeam(Player().For(vice.UserId), "4");
  Do("Admin/AssignViceCaptain", {.UserId = vice.UserId});
  // Fills the team up to 19 of 20 places. Each sample player leaves their team first, as JoinTeam
  // refuses whoever has one.
  for (int number = 17; TeamNumbered("4").Members.size() < Team::Places - 1; number++) {
    LeaveTeam(Sample(number), TeamExit::Left);
    JoinTeam(Sample(number), "4");
  }
  EXPECT_EQ(TryAs(vice, "JoinOffer/Apply", To(40)), Done);
  // The team is full now, but a refusal does not use up the offer of 41, which the badge still
  // counts at the end. That of 40 went when they joined.
  EXPECT_EQ(Try("JoinOffer/Apply", To(41)), TeamMemberCountMax);
  EXPECT_EQ(Try("JoinOffer/Apply", To(40)), TeamJoinOfferNotFound);
  // Long enough for the scouted 42 to say yes, which must not make a 21st member.
  Pass({2, 0, 0});
  Response top = Do("Team");
  EXPECT_EQ(top.TeamResponse->UserList.size(), 20u) << "the scouted sample player has found no room";
  EXPECT_EQ(top.TeamResponse->Buttons->TeamMemberCandidateButton->BadgeText, "1");
}

TEST_F(TeamRulesTest, OffersAreCountedForThoseWhoCanAnswer) {
  Begin("captain");
  auto badge = [&] { return Do("Team").TeamResponse->Buttons->TeamMemberCandidateButton->BadgeText; };
  EXPECT_EQ(badge(), "2");
  Do("Admin/AssignCaptain", To(37));
  EXPECT_EQ(badge(), "2") << "a vice-captain";
  // A plain member cannot answer offers, so the badge shows none although two still wait.
  Do("Admin/ResignViceCaptain");
  EXPECT_EQ(badge(), "0");
}

TEST_F(TeamRulesTest, OffersWaitUntilASampleCaptainAnswers) {
  Begin("teamless");
  // Succeeds once, since an offer to team 2 waits in this world from the start.
  Do("JoinOffer/Cancel", ToTeam("2"));
  EXPECT_EQ(Try("JoinOffer/Cancel", ToTeam("2")), TeamJoinOfferNotFound);
  // Send gives the whole answer, whose message is checked along with the code.
  auto full = Send("Team/JoinOffer/Send", ToTeam("3")).ErrorResponse;
  EXPECT_EQ(full->ErrorCode, TeamMemberCountMax);
  EXPECT_EQ(full->Message, Define::Team::ErrorText::TeamMemberCountMax) << "as where the client notices by itself";
  EXPECT_EQ(Try("JoinOffer/Send", ToTeam("9")), TeamTeamNotFound);
  EXPECT_EQ(Try("Scout/Apply", ToTeam("2")), TeamScoutNotFound);
  EXPECT_EQ(Do("JoinOffer/Send", ToTeam("2")).TeamResponse->Team->TeamId, "");
  Pass({0, 0, 59});
  // Sent again after 59 seconds, it must not start the wait anew. One second later the minute of
  // Propose is over and the player is in; a fresh wait would have 59 seconds left.
  Do("JoinOffer/Send", ToTeam("2"));
  EXPECT_EQ(Do("JoinOffer/GetTeamList").TeamJoinOfferGetTeamListResponse->TeamList.size(), 1u);
  Pass({0, 0, 1});
  EXPECT_EQ(Do("Team").TeamResponse->MyProfile->Team->Name, "月夜のお茶会");
  // Joining team 2 drops the player's other proposals, so no scout is left at team 1.
  EXPECT_TRUE(ProposalsOfTeam(Player(), "1", ProposalKind::Scout).empty());

  Client locked = AddPlayer("settled");
  EXPECT_EQ(TryAs(locked, "JoinOffer/Send", ToTeam("1")), Unlock);
}

TEST_F(TeamRulesTest, EachSideHasItsLimit) {
  Begin("teamless");
  // Frees twenty sample players, who can then found teams and send offers.
  for (int number = 17; number <= 36; number++) LeaveTeam(Sample(number), TeamExit::Left);
  for (int number = 17; number <= 22; number++) FoundTeam(Sample(number));  // teams 4 to 9
  // Ten offers, TeamProposal::MostOfTeam, so the player's would be the eleventh.
  for (int number = 23; number <= 32; number++) Propose(Sample(number), ProposalKind::Offer, "4");
  EXPECT_EQ(Try("JoinOffer/Send", ToTeam("4")), TeamTeamReceivedJoinOfferCountMax);
  // With the offer to team 2 that waits from the start these make five,
  // TeamProposal::MostOfPlayer.
  for (const char* teamId : {"5", "6", "7", "8"}) Do("JoinOffer/Send", ToTeam(teamId));
  EXPECT_EQ(Try("JoinOffer/Send", ToTeam("9")), TeamUserSendJoinOfferCountMax);

  // Founding drops the player's offers and gives the role that sending scouts needs.
  Do("Team/Create");
  for (const char* teamId : {"5", "6", "7", "8", "9"}) Propose(Sample(42), ProposalKind::Scout, teamId);
  EXPECT_EQ(Try("Scout/Send", To(42)), TeamUserReceivedScoutCountMax);
  // These ten still have offers at team 4, which do not count here: the limits hold for each kind
  // apart.
  for (int number = 23; number <= 32; number++) Do("Scout/Send", To(number));
  // This scout waits already, so it is no eleventh and is not refused.
  EXPECT_EQ(Try("Scout/Send", To(32)), Done);
  EXPECT_EQ(Try("Scout/Send", To(33)), TeamTeamSendScoutCountMax);
}

TEST_F(TeamRulesTest, SearchesFindByNameIdAndRank) {
  Begin("captain");
  // Joins the names found in the order of the answer, with a star after whoever the team has
  // scouted.
  auto players = [&](const TeamOrder& search, const char* action = "UserSearch") {
    std::string names;
    Response answer = Do(action, search);
    for (auto& user : answer.TeamUserSearchResponse->UserList) {
      names += user->UserProfile->UserName + (user->HasScouted ? "* " : " ");
    }
    return names;
  };
  EXPECT_EQ(players({.Name = "アルフェ"}), "アルフェラッツ アルフェッカ ");
  EXPECT_EQ(players({.UserId = "9000004"}), "");
  EXPECT_EQ(players(To(42)), "アルキオネ* ");
  // Full-width digits find the same player as plain ones.
  EXPECT_EQ(players({.UserId = "９００００００５"}), players(To(5)));
  EXPECT_EQ(players({.SabbathRankCategoryList = {"1"}}), "エレクトラ メローペ アルキオネ* ");
  // Ranks are alternatives, but the name must match as well: none of the three players of rank 1
  // has this letter, so those found are of rank 5.
  EXPECT_EQ(players({.Name = "ス", .SabbathRankCategoryList = {"5", "1"}}), "シリウス スピカ ポラリス アンタレス ");
  EXPECT_EQ(players({}, "UserSearch/Recommend"), "エレクトラ メローペ アルキオネ* ");
  EXPECT_EQ(Do("UserSearch").TeamUserSearchResponse->UserList.size(), 42u);

  auto teams = Do("TeamSearch").TeamTeamSearchResponse->TeamList;
  ASSERT_EQ(teams.size(), 4u);
  EXPECT_NE(teams[0]->TeamProfile->TeamNotice, "");
  EXPECT_EQ(teams[1]->TeamProfile->TeamNotice, "") << "it is for that team's members";
  EXPECT_EQ(teams[3]->TeamProfile->CurrentUserCount, Team::Places);
}

// Kills a server in the middle of requests, eight times over, and checks what it has stored. A
// child process runs it, so that the test itself survives.
TEST_F(TeamRulesTest, KilledServerLeavesEveryTeamWhole) {
  Begin("teamless");
  std::mt19937 random(3);
  for (int round = 0; round < 8; round++) {
    // The parent's server stops before the fork, so that the child's is the one at work on the
    // store.
    Stop();
    int ends[2];
    ASSERT_EQ(pipe(ends), 0);
    pid_t child = fork();
    if (child == 0) {
      Restart();
      LogIn();
      // The first mark tells the parent that the child has logged in and starts its requests.
      while (write(ends[1], "+", 1) == 1) {
        // Creating at the end of one round and leaving at the start of the next founds and
        // dissolves a team over and over. Refusals do not matter here.
        for (const char* action : {"Team/Leave", "JoinOffer/Send", "Team/Leave", "Team/Create"})
          Try(action, ToTeam("1"));
      }
      // Leaves without running the parent's test cleanup a second time in the child.
      _exit(1);
    }
    // With its own writing end closed, the parent reads an end of file if the child dies early,
    // instead of waiting for ever.
    close(ends[1]);
    char mark;
    ASSERT_EQ(read(ends[0], &mark, 1), 1);
    // Up to 20 milliseconds, so that the kill falls at a different point of the work in each
    // round.
    usleep(random() % 20000);
    kill(child, SIGKILL);
    // Waits until the child is gone before the parent opens a server again.
    waitpid(child, nullptr, 0);
    close(ends[0]);
    Restart();
    ExpectWholeTeams();
  }
}

}  // namespace
}  // namespace server
