/*
 * Runs the service recorders inside a started app and compares their lines with the expected text.
 * It also checks that secrets stay out of the log, and that answers wait for the next step and
 * then come in the order of the calls.
 */
#include <gtest/gtest.h>

#include "engine/app/App.h"
#include "engine/files/DateTime.h"
#include "engine/files/Log.h"
#include "engine/services/Analytics.h"
#include "engine/services/Attribution.h"
#include "engine/services/CrashReporter.h"
#include "engine/services/Notifications.h"
#include "engine/services/Push.h"
#include "engine/services/Recorder.h"

namespace engine {
namespace {

using Calls = std::vector<std::string>;

class ServicesTest : public testing::Test {
protected:
  void SetUp() override { App::Start({.ManualClock = true}); }
  // Shutdown also resets the recorders, so each test finds only its own calls.
  void TearDown() override { App::Shutdown(); }
};

TEST_F(ServicesTest, RecordsCallsAndMasksIdsInTheLog) {
  // Drops what the start has logged, because the lines are counted below.
  Log::ClearLines();
  Analytics::Start("token-12345678");
  Analytics::SetUserId("user-12345678");
  Analytics::SetProfile("target", 1);
  // A text value is masked, unlike the number above, but its key is not.
  Analytics::SetProfile("ユーザーID", "user-12345678");
  Analytics::Track("クエスト");
  Analytics::Track("ガチャ", "{\"DrawCount\":10}");
  Analytics::Purchase("jewel_1", 120, "JPY");
  EXPECT_EQ(Recorder::Calls("analytics"),
            (Calls{"Start(token-12345678)", "SetUserId(user-12345678)", "SetProfile(target, 1)",
                   "SetProfile(ユーザーID, user-12345678)", "Track(クエスト)", "Track(ガチャ, {\"DrawCount\":10})",
                   "Purchase(jewel_1, 120, JPY, )"}));
  CrashReporter::SetUserId("user-12345678");
  CrashReporter::SetExtra("IpEndPoint", "user-12345678");
  CrashReporter::Breadcrumb("home_window");
  EXPECT_EQ(Recorder::Calls("crash").back(), "Breadcrumb(home_window)");
  // Seven analytics calls and three crash calls, one line each.
  EXPECT_EQ(Log::Lines().size(), 10u);
  // Every secret above contains these digits, so finding them in a line means that a mask is
  // missing.
  for (auto& line : Log::Lines()) EXPECT_EQ(line.find("12345678"), std::string::npos) << line;
}

TEST_F(ServicesTest, AnswersInALaterFrame) {
  std::vector<std::string> answers;
  auto answered = [&](bool isTaken) { answers.push_back(isTaken ? "taken" : "refused"); };
  Attribution::Event("abc123", {{"user_id", "1"}, {"uuid", "2"}}, {App::Owner(), answered});
  // Stands between the two events: the first was accepted when it was made, so only the second is
  // refused.
  Attribution::SetAccepts(false);
  Attribution::Event("abc123", {}, {App::Owner(), answered});
  Push::SetStatus(PushStatus::Unavailable);
  Push::CheckDependencies({App::Owner(), [&](PushStatus status) { answers.push_back(NameOf(status)); }});
  // Subscribed before the token is sent, so that the stream has a listener when it arrives.
  Push::Token().Subscribe(App::Owner(), [&](const std::string& token) { answers.push_back(token); });
  Push::SendToken("device");
  // No callback may run inside the call that asks for it.
  EXPECT_TRUE(answers.empty());
  App::Step();
  EXPECT_EQ(answers, (Calls{"taken", "refused", "Unavailable", "device"}));
  // The recorder keeps token and parameters unmasked, with the parameters joined into one argument
  // in their order.
  EXPECT_EQ(Recorder::Calls("attribution").front(), "Event(abc123, user_id=1, uuid=2)");
}

TEST_F(ServicesTest, RecordsNotifications) {
  Notifications::AddChannel({"id", "name", "about", true});
  // The empty title still counts as an argument, so the line starts with "Schedule(, ".
  Notifications::Schedule("", "Qスタミナが全回復しました", DateTime(2030, 1, 2, 3, 4, 5), {"moon", "face"});
  Notifications::CancelAll();
  EXPECT_EQ(Recorder::Calls("notifications"),
            (Calls{"AddChannel(id, name, about, important)",
                   "Schedule(, Qスタミナが全回復しました, 2030-01-02 03:04:05, moon, face)", "CancelAll()"}));
}

}  // namespace
}  // namespace engine
