/*
 * Plays through pairs of a waiting asker and a fault, and checks where the player ends up. Ask
 * brings the game into the asker's state, arranges the fault and posts the call; Follow reads the
 * message, confirms it and names the place that comes after. The cases share one running game, so
 * each starts from where the one before has left it.
 */
#include "game/net/Refusal.h"

#include "engine/layout/LayoutFile.h"
#include "engine/testing/ExpectedErrors.h"
#include "game/boot/TutorialManager.h"
#include "game/framework/component/CanvasBase.h"
#include "game/net/OnlineTest.h"

namespace {

// Makes the test windows pass for an ended battle. Ask sets it for a case, and Follow lowers it
// once the message is confirmed.
bool hasBattleEnded = false;

}  // namespace

// It waits behind its cover for an answer.
class RefusalTestWindow : public WindowBase {
public:
  // The window becomes ready through the answer to its own call. Until then the server takes it
  // for a coming screen.
  void OnInitialization() override {
    Server::Instance().Post("Setting").End().Subscribe(*this, [this] { SetIsReady(true); });
  }
  bool HasEnded() override { return hasBattleEnded; }
  FIELDS_ON(WindowBase)
};
REGISTER(RefusalTestWindow);

namespace {

class RefusalTest : public OnlineTest {
protected:
  // The same window stands under three prefab names, so that Place can tell by the name where the
  // player has been led.
  void SetUp() override {
    OnlineTest::SetUp();
    for (const char* kind : {"home", "sabbath", "team_raid"}) {
      engine::detail::ParseLayout("Prefab/" + std::string(kind) + "_window", R"(<RefusalTestWindow active="0"/>)");
    }
  }

  // Somebody waits for an answer, and meets the fault.
  void Ask(const std::string& asker, const std::string& fault) {
    // A case may start on the title or in another window, depending on the one before. These two
    // lines bring the player back to the sabbath window.
    if (!Common::Login().IsReady()) LogIn();
    if (Place() != "Prefab/sabbath_window") EnterHome("sabbath");
    if (asker == "title") {
      Server::Instance().GoToTitle();
      Settle();
    }
    bool isReopened = asker.starts_with("reopened");
    // A reopened window needs two faults: the first is a notice that makes the coming window
    // reload, the second is the one under test.
    Fail((isReopened ? R"({"ErrorCode":22002},)" : "") + fault);
    if (isReopened || asker == "coming window") {
      // Home has a case of its own because the server has nowhere milder to lead from there than
      // the title.
      Common::Window().Transit(TransitionCode(asker == "reopened home" ? "home" : "sabbath"));
      Settle();
      // Confirming the first message reloads the window, whose new call then meets the second
      // fault.
      if (isReopened) Confirm();
      return Settle();
    }
    Common::Tutorial().InProgress = asker == "tutorial";
    hasBattleEnded = asker == "ended battle";
    // The modifiers count for the next call, so this has to stand before the Post.
    if (asker == "background") Server::Instance().SetPolling();
    Server::Instance().Post("Setting");
    // The call was posted from an open screen, and the player leaves for home in the same frame.
    // The server still has to treat it as a call of that screen.
    if (asker == "screen that is left") {
      Common::SceneTransition().Transit(TransitionCode("home"));
      return Settle();
    }
    Step();
  }

  static std::string Place() {
    engine::Ref<WindowBase> window = Common::Window().CurrentWindow();
    return window ? window->SceneObject()->Name() : "";
  }
  // Where the player stands when she has read the message.
  static std::string Follow() {
    if (!ShownPopUp()) return "unheard";
    // The prefix also admits the longer text for a server on the same machine.
    EXPECT_TRUE(Message() == "困った" || Message().starts_with("サーバーエラー")) << Message();
    // Both are taken before the message is confirmed. The comparison below relies on a Ref turning
    // null once its object is gone.
    engine::Ref<CanvasBase> canvas = engine::FindFirst<CanvasBase>();
    engine::Ref<WindowBase> window = Common::Window().CurrentWindow();
    bool hasWindow = window != nullptr;
    Confirm();
    // Lowered before the game settles, or the windows that open next would count as ended battles
    // too.
    hasBattleEnded = Common::Tutorial().InProgress = false;
    Settle();
    if (canvas && hasWindow == (window != nullptr)) return "stays";
    if (Common::SceneTransition().CurrentSceneName() == Define::Scene::Title) return "title";
    // What is left is the sabbath window, opened again.
    return Place() == "Prefab/home_window" ? "home" : Place() == "Prefab/team_raid_window" ? "raid" : "anew";
  }
};

// The words stand for the ways on: stays for Stay, anew for Reload, raid for TeamRaid. "tutorial"
// plays Asker::Start.
TEST_F(RefusalTest, LeadsByWhoAskedAndWhatWasAnswered) {
  engine::ExpectError("HandleFailure");
  auto code = [](int number) { return R"({"ErrorCode":)" + std::to_string(number) + R"(,"Message":"困った"})"; };
  const std::string notice = code(22002), oldScreen = code(10004), closedPlace = code(10005), raid = code(28000),
                    lostSession = code(10003), maintenance = code(10002), noConnection = R"({"IsCut":true})";
  struct Case {
    std::string Asker, Fault, Place;
  } cases[] = {
      {"background", notice, "unheard"},       {"background", lostSession, "unheard"},
      {"background", noConnection, "unheard"}, {"title", notice, "stays"},
      {"title", oldScreen, "title"},           {"title", maintenance, "title"},
      {"title", noConnection, "title"},        {"tutorial", notice, "title"},
      {"tutorial", closedPlace, "title"},      {"tutorial", noConnection, "title"},
      {"coming window", notice, "anew"},       {"coming window", oldScreen, "anew"},
      {"coming window", closedPlace, "home"},  {"coming window", raid, "raid"},
      {"coming window", lostSession, "title"}, {"reopened window", notice, "home"},
      {"reopened window", oldScreen, "home"},  {"reopened window", maintenance, "title"},
      {"reopened home", notice, "title"},      {"reopened home", oldScreen, "title"},
      {"open screen", notice, "stays"},        {"open screen", oldScreen, "anew"},
      {"open screen", closedPlace, "home"},    {"open screen", raid, "raid"},
      {"open screen", lostSession, "title"},   {"open screen", maintenance, "title"},
      {"open screen", noConnection, "title"},  {"ended battle", notice, "stays"},
      {"ended battle", oldScreen, "home"},     {"ended battle", noConnection, "title"},
      {"screen that is left", lostSession, "title"},
  };
  for (const Case& c : cases) {
    SCOPED_TRACE(c.Asker + ": " + c.Fault);
    Ask(c.Asker, c.Fault);
    EXPECT_EQ(Follow(), c.Place);
  }
}

}  // namespace
