/*
 * Sends requests through the dispatcher as a client would, and checks both the answers and what
 * stays in the store. Small probe actions and hooks are registered next to the real ones, so that
 * payments, parameters and turns of the clock can be watched from outside. A test first sets up
 * its world or logs in; Restart then shows what a new server finds in the same store.
 */
#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include <random>

#include "engine/files/Log.h"
#include "engine/testing/ExpectedErrors.h"
#include "game/net/records/Account.h"
#include "game/net/records/Common.h"
#include "game/net/records/Home.h"
#include "game/net/records/Items.h"
#include "server/RulesTest.h"
#include "server/core/player/Counters.h"
#include "server/core/player/HomeButtons.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Notices.h"
#include "server/core/player/Players.h"

namespace server {
namespace {

struct PayRequest {
  int Amount = 1;
  std::string Failure;
  FIELDS(Amount, Failure)
};

// Changes two players, and may fail once it has.
void PaySamplePlayer(Call& call, const PayRequest& request) {
  // The grant comes before the spending, so that a payer with too few bells is refused when the
  // other player has already been paid. Only the rollback keeps that from staying.
  Grant(call.For(SampleUserId(1)), Things::Bells(request.Amount));
  AnnounceUnlock(call, "paid");
  Spend(call, Things::Bells(request.Amount));
  if (!request.Failure.empty()) throw std::logic_error(request.Failure);
}

CommonItemResponse EchoParameter(Call& call) { return {.Name = call.Parameter}; }

const ActionTable probeActions{
    {"Probe/Pay", PaySamplePlayer},
    {"Probe/Echo", EchoParameter, {.NeedsLogin = false, .HasParameter = true}},
    {"Probe/Bare",
     EchoParameter,
     {.NeedsLogin = false, .HasParameter = true, .IsForDevelopment = true, .IsBare = true}},
};

// Hooks hang in every test's server, so these act only in a world that has the record.
struct HookLog {
  std::string Text;
  FIELDS(Text)
};

template <char Mark>
void LogHook(Call& call) {
  if (call.Store.Find<HookLog>("")) call.Store.Edit<HookLog>().Text += Mark;
}
const OnPlayerWeek playerWeekProbe(LogHook<'w'>);
const OnPlayerDay playerDayProbe(LogHook<'d'>);
const OnWorldWeek worldWeekProbe(LogHook<'W'>);
const OnWorldDay worldDayProbe(LogHook<'D'>), earlyWorldDayProbe(LogHook<'E'>, -1);
const OnHomeButtons buttonProbe([](Call& call, HomeButtonsResponse& buttons) {
  if (call.Store.Find<HookLog>("")) buttons.Card.Edit().BadgeText = BadgeText(120);
});

class DispatcherTest : public RulesTest {
protected:
  int BellsOf(const std::string& userId) { return Owned(Player().For(userId), Things::Bells(1)); }
  // Edit makes the record when it is missing, so a test's first call also turns the hooks on.
  std::string TakeHookLog() { return std::exchange(_world->Store.Edit<HookLog>().Text, ""); }

  // Reports each answer that leaves.
  [[noreturn]] void PayUntilKilled(int report) {
    Restart();
    LogIn();
    while (CodeOf("Probe/Pay", PayRequest()) == ErrorCodeKind{} && write(report, "+", 1) == 1) continue;
    // Reached only when a payment or its report fails. _exit skips the cleanup that the child
    // inherited from the test program.
    _exit(1);
  }
};

TEST_F(DispatcherTest, KilledServerHasEachActionWholeAndEveryAnsweredOne) {
  Begin("veteran");
  const int own = BellsOf(_client.UserId), others = BellsOf(SampleUserId(1));
  std::mt19937 random(5);
  int paid = 0;
  for (int round = 0; round < 24; round++) {
    Stop();
    int ends[2];
    ASSERT_EQ(pipe(ends), 0);
    pid_t child = fork();
    if (child == 0) PayUntilKilled(ends[1]);
    // Otherwise the parent's own writing end would keep the reads below from ever seeing the end
    // of the pipe.
    close(ends[1]);
    // Mostly in the middle of its work, sometimes while it starts.
    char mark;
    // Rounds 0, 4, 8 and so on, six of the 24, kill without waiting. The other 18 wait for one
    // answer, hence at least 18 payments at the end.
    int answered = round % 4 == 0 ? 0 : static_cast<int>(read(ends[0], &mark, 1));
    usleep(random() % 15000);
    kill(child, SIGKILL);
    int status = 0;
    waitpid(child, &status, 0);
    ASSERT_TRUE(WIFSIGNALED(status));
    while (read(ends[0], &mark, 1) == 1) answered++;
    close(ends[0]);

    Restart();
    // With 5000 at the start, 20 paid in earlier rounds and 4973 left, 7 were stored in this one.
    // One more than answered is right when the kill fell between commit and report.
    int stored = own - BellsOf(_client.UserId) - paid;
    ASSERT_TRUE(stored == answered || stored == answered + 1) << stored << " of " << answered;
    paid += stored;
    ASSERT_EQ(BellsOf(SampleUserId(1)), others + paid);
  }
  EXPECT_GE(paid, 18);
}

TEST_F(DispatcherTest, ActionThatFailsChangesNothingAndTellsNothing) {
  Begin("newcomer");
  // Only the second failure is logged as an error; too few bells are a refusal, which Run logs as
  // a warning at most.
  engine::ExpectError("Probe/Pay: a fault of the rule");
  for (auto [request, code] : {std::pair(PayRequest{10001}, ErrorCodeKind::InvalidRequest),
                               std::pair(PayRequest{1, "a fault of the rule"}, ErrorCodeKind::Critical)}) {
    Response answer = Send("Probe/Pay", request);
    EXPECT_EQ(answer.ErrorResponse->ErrorCode, code);
    EXPECT_TRUE(answer.CommonResponse->UnlockedContentsList.empty());
    EXPECT_EQ(BellsOf(_client.UserId), 10000);
    EXPECT_EQ(BellsOf(SampleUserId(1)), 10000);
  }
  auto common = Ask("Probe/Pay", PayRequest{400}).CommonResponse;
  EXPECT_EQ(common->UnlockedContentsList.size(), 1u);
  EXPECT_TRUE(common->Header->Bell->IsUpdate);
  // 10000 less 400, the two failed payments having cost nothing. Jewels did not change, so the
  // header leaves them out.
  EXPECT_EQ(common->Header->Bell->Amount, 9600);
  EXPECT_FALSE(common->Header->Jewel.Has());
}

TEST_F(DispatcherTest, PathFindsItsRuleOrIsAnError) {
  EXPECT_EQ(Ask("Probe/Echo/3").CommonItemResponse->Name, "3");
  EXPECT_EQ(CodeOf("Probe/Pay"), ErrorCodeKind::InvalidSession);
  for (const char* path : {"Probe/Nothing", "Setting/Set/3"}) {
    engine::ExpectError(path + std::string(": the server has no rule"));
    EXPECT_EQ(CodeOf(path), ErrorCodeKind::Critical);
  }
  auto askBare = [&](Dispatcher& dispatcher) {
    // The parameter begins one character after the action's path, be that a slash or a question
    // mark.
    auto reply = dispatcher.Answer("Probe/Bare?user=a/7", "", _crypto.Encrypt("{}"));
    return engine::Json::Read<CommonItemResponse>(_crypto.Decrypt(reply.Body).substr(reply.SessionId.size())).Name;
  };
  EXPECT_EQ(askBare(*_dispatcher), "user=a/7");
  World forPlayers({.ContentPath = engine::Paths::BuiltContent() + "/Server", .StoreFile = _folder.Path + "/other.db"});
  Dispatcher dispatcher(forPlayers, Key);
  engine::ExpectError("Probe/Bare");
  EXPECT_EQ(askBare(dispatcher), "");
}

TEST_F(DispatcherTest, DaysAndWeeksTurnOnceWhenNextAsked) {
  Begin("newcomer");
  Client other = AddPlayer("newcomer");
  TakeHookLog();
  struct Case {
    // Hooks lists what ran since the case before: E and D for the world's day, W for its week, d
    // and w for the player's. The last case skips several weeks, yet each hook runs once.
    const char* Time;
    const char* Hooks;
  } cases[] = {{"2030-01-02 23:59:59", ""},   {"2030-01-03 00:00:00", "EDd"}, {"2030-01-07 04:59:59", "EDd"},
               {"2030-01-07 05:00:00", "Ww"}, {"2030-01-07 05:00:01", ""},    {"2030-03-01 12:00:00", "EDWdw"}};
  for (const Case& c : cases) {
    SetTime(c.Time);
    // Turns the clock and is then refused, which takes the turn back; the next good request does
    // it again.
    EXPECT_NE(CodeOf("Probe/Pay", PayRequest{-1}), ErrorCodeKind{});
    EXPECT_EQ(TakeHookLog(), "") << "undone with the refused action";
    Ask("Setting");
    EXPECT_EQ(TakeHookLog(), c.Hooks) << c.Time;
  }
  // The first day and the three turns marked d above.
  EXPECT_EQ(CountOf(Player(), Counter::Login), 4);
  Restart();
  std::swap(_client, other);
  EXPECT_EQ(LogIn().CommonResponse->ServerTime, "2030-03-01 12:00:00");
  // The world has turned already, so only the other player's day and week are still due.
  EXPECT_EQ(TakeHookLog(), "dw");
}

TEST_F(DispatcherTest, HomeHasEveryButtonAsItsFeatureSetsIt) {
  Begin("regular");
  TakeHookLog();
  auto buttons = HomeButtonsOf(Player());
  EXPECT_EQ(buttons->Card->BadgeText, "99+");
  EXPECT_EQ(buttons->Card->StateKind, CommonButtonStateKind::Enabled);
  EXPECT_TRUE(buttons->SpecialShop->CommonButtonResponse.Has());
}

TEST_F(DispatcherTest, PlayerMovesToAnotherInstallation) {
  Begin("regular");
  Client second = AddPlayer("newcomer");
  const std::string moved = _client.UserId;
  // From here the first player belongs to the second client's uuid, and the first client's uuid
  // belongs to nobody.
  BindInstallation(Player(), second.Uuid);
  LogIn();
  EXPECT_EQ(_client.UserId, "10000003") << "the old installation starts anew";
  EXPECT_TRUE(PlayerExists(Player(), second.UserId));
  _client = second;
  LogIn();
  EXPECT_EQ(_client.UserId, moved);
}

std::string Damage(std::string text, std::mt19937& random) {
  // Rewrites one to four bytes; about every third text is also cut to a random length, which may
  // be 0.
  for (int i = random() % 4; i >= 0 && !text.empty(); i--) text[random() % text.size()] = static_cast<char>(random());
  return text.substr(0, random() % 3 == 0 ? random() % (text.size() + 1) : text.npos);
}

// Damaged outside of the cipher and, worse, inside.
TEST_F(DispatcherTest, AnswersEveryBody) {
  LogIn();
  engine::Log::SetFilter(engine::LogLevel::Error);
  std::mt19937 random(3);
  const char* paths[] = {"Setting/Set", "Guide/Read", "DirectMessage/Read", "Master/GetRaw", "Help/GetUserPolicy"};
  const std::string& session = _client.SessionId;
  const std::string text =
      session + R"({"BgmVolume":0.5,"TransitionCode":"home","File":"Text/card","DirectMessageId":2})";
  int refused = 0;
  constexpr int Rounds = 2000;
  for (int i = 0; i < Rounds; i++) {
    // Three in four bodies are damaged before they are encrypted, so that the damage gets past the
    // cipher.
    bool isInside = random() % 4 != 0;
    std::string body = isInside ? _crypto.Encrypt(Damage(text, random)) : Damage(_crypto.Encrypt(text), random);
    auto reply = _dispatcher->Answer(paths[random() % std::size(paths)], session, body);
    auto answer = engine::Json::Read<Response>(_crypto.Decrypt(reply.Body).substr(session.size()));
    ASSERT_TRUE(answer.ErrorResponse.Has());
    refused += answer.ErrorResponse->ErrorCode == ErrorCodeKind::InvalidRequest;
  }
  engine::Log::SetFilter(engine::LogLevel::Info);
  // More than 500 must be refused as InvalidRequest, but not all 2000: otherwise the test might
  // never get past the parser.
  EXPECT_GT(refused, Rounds / 4);
  EXPECT_LT(refused, Rounds);
  EXPECT_TRUE(Ask("Setting").SettingResponse.Has());
}

TEST_F(DispatcherTest, HasAMessageForEveryCode) {
  for (ErrorCodeKind code : engine::EnumValues<ErrorCodeKind>()) {
    // A fault without a path strikes the next request, and as it brings no message, Refuse has to
    // find one in the table.
    Control(R"({"FaultList":[{"ErrorCode":)" + std::to_string(static_cast<int>(code)) + "}]}");
    EXPECT_NE(Send("Setting").ErrorResponse->Message, "") << engine::NameOf(code);
  }
}

}  // namespace
}  // namespace server
