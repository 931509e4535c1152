#include "game/net/ApiCall.h"

#include "engine/net/Reachability.h"
#include "engine/testing/ExpectedErrors.h"
#include "engine/ui/Canvas.h"
#include "game/framework/loading/ConnectingUi.h"
#include "game/framework/window/UiManager.h"
#include "game/net/OnlineTest.h"
#include "game/net/records/Account.h"
#include "game/net/records/Errors.h"

namespace {

class ApiCallTest : public OnlineTest {
protected:
  void SetUp() override {
    OnlineTest::SetUp();
    LogIn();
    EnterHome("other");
  }

  static engine::Component& Owner() { return engine::App::Owner(); }
  static ApiCall<CorvaneServer::SettingResponse> GetSetting() { return Server::Instance().Post("Setting"); }
  static bool IsBlocked() { return Common::Ui().Connecting().Raycaster->Enabled(); }

  template <class T>
  void Listen(const ApiCall<T>& call) {
    call.Holding(Hold([this] { _heard += "released "; }))
        .OnAnswer(Owner(), [this] { _heard += "answered "; })
        .OnFailed(Owner(), [this] { _heard += "failed "; })
        .Finally(Owner(), [this] { _heard += "over"; });
  }
  // And plays on from wherever the message leads.
  std::string TakeHeardAndMessage() {
    Step();
    std::string result = std::exchange(_heard, "") + ": " + Message();
    if (ShownPopUp()) Confirm();
    if (!Common::Login().IsReady()) {
      LogIn();
      EnterHome("other");
    }
    return result;
  }

  static engine::Routine Inner(engine::Component&, std::string* heard) {
    auto setting = co_await GetSetting();
    *heard += setting->SoundOn ? "inner " : "zeros ";
  }
  static engine::Routine Outer(engine::Component& owner, std::string* heard) {
    Hold indicator = Hold::Indicator();
    auto first = co_await GetSetting().Try();
    *heard += first ? "first " : "no first ";
    co_await Inner(owner, heard);
    *heard += "outer";
  }

  std::string _heard;
};

TEST_F(ApiCallTest, OnlyAnAnswerWithItsRecordIsASuccessAndEveryCallEnds) {
  for (auto text : {"without its SettingResponse", "no Base64 text", "HandleFailure"}) engine::ExpectError(text);
  Listen(GetSetting());
  EXPECT_EQ(TakeHeardAndMessage(), "released answered over: ");
  const std::pair<const char*, std::string> cases[] = {
      {R"({"ErrorCode":26005,"Message":"困った"})", "困った"},  // the caller's
      {R"({"ErrorCode":22002,"Message":"いっぱい"})", "いっぱい"},
      {R"({"ErrorCode":27000,"Message":"だめ"})", "だめ"},
      {R"({"IsEmpty":true})", "サーバーエラー"},
      {R"({"IsBroken":true})", "サーバーエラー"},
      {R"({"IsCut":true})", "サーバーエラー"},
  };
  for (auto& [fault, message] : cases) {
    Fail(fault);
    Listen(GetSetting());
    EXPECT_EQ(TakeHeardAndMessage(), "released failed over: " + message) << fault;
  }
}

TEST_F(ApiCallTest, AnActionWithoutARecordNeedsAnEnvelopeThatIsNotEmpty) {
  engine::ExpectError("without its Response");
  Listen(ApiCall<>(Server::Instance().Post("Setting")));
  EXPECT_EQ(TakeHeardAndMessage(), "released answered over: ");
  Fail(R"({"IsEmpty":true})");
  Listen(ApiCall<>(Server::Instance().Post("Setting")));
  EXPECT_EQ(TakeHeardAndMessage(), "released failed over: サーバーエラー");
}

TEST_F(ApiCallTest, DroppedAndSilentCallsEndToo) {
  Fail(R"({"ErrorCode":26005})");
  GetSetting().OnRefused(Owner(), [this](const CorvaneServer::ErrorResponse& error) {
    _heard += " " + std::to_string(static_cast<int>(error.ErrorCode));
  });
  Listen(GetSetting());
  EXPECT_EQ(TakeHeardAndMessage(), "released failed over 26005: ") << "who reads a refusal shows it, too";

  Fail(R"({"IsEmpty":true})");
  Server::Instance().SetPolling();
  Listen(GetSetting());
  EXPECT_EQ(TakeHeardAndMessage(), "released failed over: ");

  engine::SetReachability(engine::NetworkKind::None);
  Server::Instance().SetPolling();
  Listen(GetSetting());
  engine::SetReachability({});
  EXPECT_EQ(TakeHeardAndMessage(), "released failed over: ");

  Listen(GetSetting());
  Step(1);
  Server::Instance().GoToTitle();
  EXPECT_EQ(_heard, "released failed over");
}

TEST_F(ApiCallTest, ARoutineGoesOnOnlyWithAnAnswer) {
  const std::string refusal = R"({"Path":"Setting","ErrorCode":26005,"Message":"困った"})";
  const std::pair<std::string, std::string> cases[] = {
      {"", "first inner outer: "},
      {refusal, "no first inner outer: 困った"},
      {refusal + "," + refusal, "no first : 困った"},
  };
  for (auto& [faults, expected] : cases) {
    Fail(faults);
    engine::Run flow = engine::Start(Owner(), Outer(Owner(), &_heard));
    for (int frame = 0; frame < 20 && flow.IsRunning(); frame++) {
      EXPECT_TRUE(IsBlocked());
      Step(1);
    }
    EXPECT_FALSE(IsBlocked());
    EXPECT_EQ(TakeHeardAndMessage(), expected);
  }
}

TEST_F(ApiCallTest, AFailureIsNoValueForWhatIsBuiltOnTheCall) {
  Fail(R"({"ErrorCode":22002,"Message":"いっぱい"})");
  engine::WhenAll({GetSetting().Select([](const auto&) {}), GetSetting().Select([](const auto&) {})})
      .Subscribe(Owner(), [&] { _heard += "all"; });
  EXPECT_EQ(TakeHeardAndMessage(), ": いっぱい");
  Fail(R"({"ErrorCode":22002,"Message":"いっぱい"})");
  engine::FromRoutine(Owner(), [&] { return Inner(Owner(), &_heard); }).Subscribe(Owner(), [&] { _heard += "ended"; });
  EXPECT_EQ(TakeHeardAndMessage(), ": いっぱい");
}

}  // namespace
