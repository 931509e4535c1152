/*
 * Tests how Server queues its calls, takes the touches, shows messages and reacts to failures.
 * Each test posts paths, optionally after setting a fault, a delay or the network, then steps the
 * frames. The subscribers write each outcome into one string, so its order is the order in which
 * callers were told. Tests read that string by taking it, and follow the message to where the
 * player ends up.
 */
#include "game/net/Server.h"

#include "engine/input/Input.h"
#include "engine/net/AnswerDelay.h"
#include "engine/net/Reachability.h"
#include "engine/testing/ExpectedErrors.h"
#include "engine/ui/Canvas.h"
#include "game/framework/loading/ConnectingUi.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/UiManager.h"
#include "game/net/ErrorResponseException.h"
#include "game/net/OnlineTest.h"
#include "game/net/records/Errors.h"

namespace {

using CorvaneServer::ErrorCodeKind;

// What callers have heard, in order: "Setting ok", "Setting none", "Setting 26005" or "Setting failed".
class ServerTest : public OnlineTest {
protected:
  // The base comes first, as LogIn needs what it sets up. Every test thus starts with a session.
  void SetUp() override {
    OnlineTest::SetUp();
    LogIn();
  }

  void Post(const std::string& path, int timeout = 15) {
    Server::Instance()
        .Post(path, timeout)
        .Unguarded()
        .Subscribe(
            engine::App::Owner(),
            [this, path](const ApiResult<>& result) {
              int code = static_cast<int>(result.Response->ErrorResponse->ErrorCode);
              // A missing response is told before any code, and code 0 means success: with code
              // 26005 "Setting" adds "Setting 26005; ", with code 0 "Setting ok; ".
              _heard += path + (!result.Response.Has() ? " none" : code ? " " + std::to_string(code) : " ok") + "; ";
            },
            [this, path](std::exception_ptr error) {
              EXPECT_TRUE(engine::ErrorAs<ErrorResponseException>(error));
              _heard += path + " failed; ";
            });
  }
  // The modifier has to come before Post, because it holds for the next call alone.
  void PostSilently(const std::string& path) {
    Server::Instance().SetPolling();
    Post(path);
  }
  // Where the player gets from the message, "" without one.
  static std::string ConfirmAndFollow() {
    if (!ShownPopUp()) return "";
    // Taken before confirming and tested after settling: it turns false once its window is gone.
    // So a window that was opened anew differs from one that merely stayed, though both have the
    // same name.
    engine::Ref<WindowBase> window = Common::Window().CurrentWindow();
    Confirm();
    // Asked before the screen settles: a login that is no longer ready means the way led to the
    // title, where there is no window to name.
    if (!Common::Login().IsReady()) return "title";
    Settle();
    if (window) return "nowhere";
    return Common::Window().CurrentWindow()->SceneObject()->Name();
  }
  // Empties the record too, so that each expectation sees only what was heard since the one
  // before.
  std::string TakeHeard() { return std::exchange(_heard, ""); }
  static bool TakesTouches() { return Common::Ui().Connecting().Raycaster->Enabled(); }

  std::string _heard;
};

TEST_F(ServerTest, CallsRunInTheOrderOfPostingOneAtATime) {
  for (const char* path : {"Setting", "Guide/GetList", "Loading/GetTipsList"}) Post(path);
  EXPECT_FALSE(Server::Connecting()) << "nothing is sent inside Post";
  std::vector<std::string> steps;
  for (int frame = 0; frame < 20; frame++) {
    engine::App::Step();
    // Only changes are kept, so the 20 frames shrink to four entries. Two answers within one frame
    // would skip an entry and fail the comparison.
    if (steps.empty() || steps.back() != _heard) steps.push_back(_heard);
  }
  EXPECT_EQ(steps, (std::vector<std::string>{"", "Setting ok; ", "Setting ok; Guide/GetList ok; ",
                                             "Setting ok; Guide/GetList ok; Loading/GetTipsList ok; "}));
  EXPECT_FALSE(Server::Connecting());
}

TEST_F(ServerTest, ACallThatWaitsBehindASilentOneTakesTheTouches) {
  // Without a delay the answer could come before the test has looked at the touches in between.
  engine::SetAnswerDelay([](auto&) { return 0.2f; });  // seconds
  PostSilently("Loading/GetTipsList");
  Step(3);
  ASSERT_TRUE(Server::Connecting());
  EXPECT_FALSE(TakesTouches());
  Post("Setting");
  // Steps frame by frame until the silent call is answered. The touches must be taken in each of
  // these frames, because a call that is not silent waits behind it.
  for (; _heard.empty(); Step(1)) ASSERT_TRUE(TakesTouches());
  EXPECT_EQ(TakeHeard(), "Loading/GetTipsList ok; ");
  EXPECT_TRUE(TakesTouches()) << "also between the two";
  engine::SetAnswerDelay({});
  Step();
  EXPECT_EQ(TakeHeard(), "Setting ok; ");
  EXPECT_FALSE(TakesTouches());
}

TEST_F(ServerTest, WhatIsReadBehindPopupsTakesTheTouchesOnceTheyHaveGone) {
  EnterHome();
  Common::PopUp().Info("結果").Show();
  Step();
  // Long enough for the call to be still under way when the popup is confirmed.
  engine::SetAnswerDelay([](auto&) { return 2.f; });  // seconds
  Server::Instance().SetBehindPopUps();
  Post("Setting");
  Step(3);
  ASSERT_TRUE(Server::Connecting());
  EXPECT_FALSE(TakesTouches());
  Confirm();
  // The same call, still unanswered, takes the touches as soon as no popup is left to be tapped.
  EXPECT_TRUE(TakesTouches());
  EXPECT_EQ(TakeHeard(), "");
  Step(120);
  EXPECT_EQ(TakeHeard(), "Setting ok; ");
  EXPECT_FALSE(TakesTouches());
}

TEST_F(ServerTest, TheBackKeyWorksDuringASilentCall) {
  EnterHome("other");
  engine::SetAnswerDelay([](auto&) { return 1.f; });  // second
  // A call that is not silent would take the input; this one must let the key through, and a
  // window change begins.
  PostSilently("Loading/GetTipsList");
  Step(3);
  ASSERT_TRUE(Server::Connecting());
  engine::Input::Test::Key(engine::Key::Escape);
  Step(1);
  EXPECT_TRUE(Common::Window().IsChanging());
}

// The first call gets the error while a second waits. An empty Heard means that neither caller was
// told and the queue was dropped. With 22002 the failed caller hears nothing, yet the waiting call
// goes on, so only "Guide/GetList ok; " is heard. With 26005 the failed caller gets the code
// itself, without a message, and the waiting call is dropped.
TEST_F(ServerTest, EachErrorHasItsReaction) {
  engine::ExpectError("request error:困った");
  struct Case {
    int Code;
    std::string Heard;  // with another call waiting behind
    std::string Leads;  // after the message, if there is one
  } cases[] = {
      {10004, "", "Prefab/other_window"},
      {22000, "", "Prefab/other_window"},
      {24001, "", "Prefab/other_window"},
      {10005, "", "Prefab/home_window"},
      {25002, "", "Prefab/home_window"},
      {28001, "", "Prefab/home_window"},
      {22002, "Guide/GetList ok; ", "nowhere"},
      {29004, "Guide/GetList ok; ", "nowhere"},
      {26014, "", "nowhere"},
      {26005, "Setting 26005; ", ""},
      {30001, "Setting 30001; ", ""},
      {10011, "Setting 10011; ", ""},
      {10008, "", "title"},
      {10001, "", "title"},
      {27000, "", "title"},
      {12345, "", "title"},
      {28000, "", "Prefab/team_raid_window"},  // last: that window refuses who has no team
  };
  for (const Case& c : cases) {
    // The codes that lead to the title end the login, so the next case needs a new one.
    if (!Common::Login().IsReady()) LogIn();
    // A window other than home, so that being led home can be told from staying.
    EnterHome("other");
    Fail(R"({"ErrorCode":)" + std::to_string(c.Code) + R"(,"Message":"困った"})");
    Post("Setting");
    Post("Guide/GetList");
    Step();
    EXPECT_EQ(TakeHeard(), c.Heard) << c.Code;
    // Where Leads is empty no message may show, since the caller handles the code.
    EXPECT_EQ(Message(), c.Leads.empty() ? "" : "困った") << c.Code;
    EXPECT_EQ(ConfirmAndFollow(), c.Leads) << c.Code;
  }
}

// A cut transfer reaches the error handler, a broken answer arrives as a missing response, and an
// empty one counts as success. The first two drop the waiting call and lead to the title.
TEST_F(ServerTest, FailuresOfTheWayEndInTheTitle) {
  for (auto text : {"HandleFailure", "no Base64 text"}) engine::ExpectError(text);
  struct Case {
    std::string Fault;
    std::string Heard;
    std::string Message;
  } cases[] = {
      {R"({"IsCut":true})", "Setting failed; ", "サーバーエラー"},
      {R"({"IsBroken":true})", "Setting none; ", "サーバーエラー"},
      {R"({"IsEmpty":true})", "Setting ok; Guide/GetList ok; ", ""},
  };
  for (const Case& c : cases) {
    if (!Common::Login().IsReady()) LogIn();
    Fail(c.Fault);
    Post("Setting");
    Post("Guide/GetList");
    Step();
    EXPECT_EQ(TakeHeard(), c.Heard) << c.Fault;
    EXPECT_EQ(Message(), c.Message) << c.Fault;
    EXPECT_EQ(ConfirmAndFollow(), c.Message.empty() ? "" : "title") << c.Fault;
  }

  engine::SetAnswerDelay([](auto&) { return 60.f; });  // seconds
  // The limit of 3 seconds runs out long before the answer, which takes 60. The five steps of a
  // second each pass the limit, and the message differs from that of the other failures.
  Post("Setting", 3);
  for (int second = 0; second < 5; second++) engine::App::Step(1);
  EXPECT_EQ(TakeHeard(), "Setting failed; ");
  EXPECT_EQ(Message(), "通信がタイムアウトしました");
}

// Whatever the fault, the silent caller hears "none", even where another caller would hear
// "failed". No message appears and the next call still runs.
TEST_F(ServerTest, SilentCallFailsAlone) {
  for (const char* fault : {R"({"ErrorCode":10000})", R"({"IsCut":true})", R"({"IsBroken":true})"}) {
    Fail(fault);
    PostSilently("Loading/GetTipsList");
    Post("Setting");
    Step();
    EXPECT_EQ(TakeHeard(), "Loading/GetTipsList none; Setting ok; ") << fault;
    EXPECT_EQ(Message(), "") << fault;
  }
  // Its modifiers are its own.
  Fail(R"({"Path":"Setting","ErrorCode":10005,"Message":"休み"})");
  // The fault is tied to the path "Setting". The silent call is posted after it and must not
  // silence it: the message still shows.
  Post("Setting");
  PostSilently("Loading/GetTipsList");
  Step();
  EXPECT_EQ(Message(), "休み");
}

TEST_F(ServerTest, OfflineCallsWaitForTheNetwork) {
  engine::SetReachability(engine::NetworkKind::None);
  PostSilently("Loading/GetTipsList");
  Step();
  EXPECT_EQ(Message(), "");
  Post("Setting");
  // No frame has passed since Post, so the message comes up at once when a call needs the player's
  // attention.
  EXPECT_EQ(Message(), "ネットワークに接続できません。\n再接続しますか？");
  Confirm();
  // Confirming tries again, and the question returns as long as the network is away.
  EXPECT_NE(Message(), "") << "there is still no network";
  engine::SetReachability({});
  EXPECT_EQ(TakeHeard(), "");
  Confirm();
  Step();
  // Only the call that asked the player is heard: the silent one posted offline brings no answer.
  EXPECT_EQ(TakeHeard(), "Setting ok; ");
}

TEST_F(ServerTest, APauseDropsOnlyTheCallsThatWait) {
  Post("Setting");
  Post("Guide/GetList");
  // One frame sends "Setting", while "Guide/GetList" is still waiting. That difference decides
  // which of them survives the pause.
  Step(1);
  ASSERT_TRUE(Server::Connecting());
  Server::Instance().Pause();
  // Posted during the pause, so it is not dropped but held until Resume.
  Post("Loading/GetTipsList");
  Step();
  EXPECT_EQ(TakeHeard(), "Setting ok; ");
  Server::Instance().Resume();
  Step();
  EXPECT_EQ(TakeHeard(), "Loading/GetTipsList ok; ");

  Post("Setting");
  Step(1);
  Server::Instance().GoToTitle();
  Step();
  EXPECT_EQ(TakeHeard(), "") << "its answer belongs to a session that is over";
}

TEST_F(ServerTest, AnswerBringsTheSessionOfTheNextCall) {
  std::string first = Common::Data().SessionId;
  LogIn();
  std::string second = Common::Data().SessionId;
  EXPECT_NE(second, first);
  // Logging in changes the stored session at once, but the headers keep the first one until a
  // further call has been answered.
  EXPECT_EQ(Server::Instance().CommonHeaders["lumiveil-sessid"], first);
  Post("Setting");
  Step();
  EXPECT_EQ(TakeHeard(), "Setting ok; ");
  EXPECT_EQ(Server::Instance().CommonHeaders["lumiveil-sessid"], second);
}

}  // namespace
