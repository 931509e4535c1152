/*
 * Drives a test window through changes of its screens at 60 steps a second and checks the order of
 * the calls and when the cover comes and goes. The window has four screens that differ in when
 * they turn ready: at once, after three seconds or never. Screens and callbacks write to one
 * trace, which Taken hands over, so each check sees only what came since the last.
 */
#include "game/framework/window/ScreenChanger.h"

#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/transition/TransitionManager.h"
#include "game/framework/transition/TransitionScreenBase.h"
#include "game/framework/window/NavigationTest.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "game/framework/window/UiManager.h"
#include "game/framework/window/WindowManager.h"

namespace {

struct ChangerTestParams : ITransitionParams {
  std::string Text = "params";
};

class ChangerTestScreen : public TransitionScreenBase {
public:
  void OnInitialization() override {
    // The time runs from Initialization, which a ScreenChanger calls when it adds the screen.
    if (_readyAfter >= 0) engine::Timer(_readyAfter).Subscribe(*this, [this] { SetIsReady(true); });
  }
  void OnShow() override { Say("show"); }
  void OnClose() override { Say("close"); }
  void SetTransitionParams(const ITransitionParams& params) override {
    // The cast is unchecked: Params in these tests must be ChangerTestParams.
    Say(static_cast<const ChangerTestParams&>(params).Text);
  }

private:
  void Say(const std::string& what) { frameworkTrace.push_back(SceneObject()->Name() + " " + what); }
  float _readyAfter = 0;  // seconds; below 0 never
  FIELDS_ON(TransitionScreenBase, _readyAfter)
};

// "team" adds its top, "team/NAME" changes to that screen.
class ChangerTestWindow : public WindowBase {
public:
  ScreenChanger Screens{*this};
  ScreenChanger LateScreens{*this, ScreenChanger::Showing::WhenReady};

  void SetTransitionCode(const std::optional<TransitionCode>& code) override {
    std::string raw = code->Raw();
    if (raw == "team") return Screens.AddScreens({"top"});
    // For team/slow the slash is at 4, so substr(5) gives slow.
    Screens.ChangeScreensWithTransition({raw.substr(raw.find('/') + 1)}, {.BeforeUncover = Saying("uncover")});
  }
  engine::Callback Saying(const std::string& what) {
    return {*this, [what] { frameworkTrace.push_back(what); }};
  }
  FIELDS_ON(WindowBase)
};

REGISTER(ChangerTestScreen);
REGISTER(ChangerTestWindow);

class ScreenChangerTest : public NavigationTest {
protected:
  void SetUp() override {
    NavigationTest::SetUp();
    std::string screens;
    for (auto [name, seconds] : {std::pair{"top", "0"}, {"quick", "0"}, {"slow", "3"}, {"never", "-1"}}) {
      // Without bubbling a screen is made only when a changer asks for it.
      screens += std::string(R"(<Template id="_screenHolder[]"><ChangerTestScreen IsInitializationBubbling="false" )") +
                 "name='" + name + "' _readyAfter='" + seconds + "'/></Template>";
    }
    engine::detail::ParseLayout("Prefab/team_window", "<ChangerTestWindow>" + screens + "</ChangerTestWindow>");
    EnterHome("team");
  }

  static ChangerTestWindow& Window() { return *engine::As<ChangerTestWindow>(Common::Window().CurrentWindow()); }
  static void Pass(float seconds) { Steps(static_cast<int>(seconds * 60)); }
  static bool IsCovered() { return Common::Transition().IsCovered(); }
  static bool IsClear() { return !Common::Transition().CurrentTransition() && !IsLoading(); }
  // Those that end within ten seconds; an out and an in are one cover.
  static int CountTransitions() {
    int count = 0;
    // Only ends from here on count: a cover that is already complete adds just its in.
    auto counting = Common::Transition().FinishTransitionAsObservable().Subscribe(Common::Window(), [&] { count++; });
    Pass(10);
    counting.Dispose();
    return count;
  }
};

TEST_F(ScreenChangerTest, TheCoverStaysUntilTheNewScreenIsReady) {
  ChangerTestWindow& window = Window();
  window.Screens.ChangeScreensWithTransition({"slow"}, {.Params = std::make_shared<ChangerTestParams>(),
                                                        .BeforeCover = window.Saying("cover"),
                                                        .BeforeClose = window.Saying("covered"),
                                                        .BetweenScreens = window.Saying("between"),
                                                        .BeforeUncover = window.Saying("uncover")});
  EXPECT_EQ(window.Screens.CurrentScreenName(), "slow");
  // The out is still running, so only BeforeCover has been called.
  Pass(0.4f);
  EXPECT_EQ(Taken(), Lines{"cover"});
  // At 3.4 seconds slow is not ready, since its three seconds began only when the screen was
  // covered.
  Pass(3);
  EXPECT_EQ(Taken(), (Lines{"covered", "top close", "between", "slow params", "slow show"}));
  EXPECT_TRUE(IsCovered());
  window.Screens.AddScreens({"slow"});
  EXPECT_EQ(window.Screens.Screens().size(), 1);
  Pass(1);
  EXPECT_EQ(Taken(), (Lines{"slow show", "uncover"}));
  EXPECT_TRUE(IsClear());
}

TEST_F(ScreenChangerTest, EachChangeHasALimitOfItsOwn) {
  ScreenChanger& screens = Window().LateScreens;
  screens.ChangeScreensWithTransition({"never"});
  Pass(15);
  screens.ChangeScreensWithTransition({"never", "slow"});
  // This is second 34. The first change would have reached its limit soon after 20; the second
  // counts its own 20 from its swap, soon after 15, and so ends soon after 35. Until then slow is
  // shown on its own while never still waits.
  Pass(19);
  EXPECT_TRUE(IsCovered());
  EXPECT_EQ(Taken(), (Lines{"never close", "slow show"}));
  Pass(2);
  EXPECT_EQ(Taken(), Lines{"never show"});
  EXPECT_TRUE(IsClear());
}

TEST_F(ScreenChangerTest, TheCoverStaysWhileAMessageLiesInFront) {
  Window().Screens.ChangeScreensWithTransition({"never"});
  Pass(1);
  InfoPopUp& message = Common::Ui().FrontPopup("いまは読めません");
  message.Show();
  // The limit of 20 seconds passes here, but has no effect while the popup is in front.
  Pass(30);
  EXPECT_TRUE(IsCovered());
  message.ForceHide();
  Pass(1);
  EXPECT_TRUE(IsClear());
}

TEST_F(ScreenChangerTest, OfTwoChangesAtOnceTheLaterWinsBehindOneCover) {
  Window().Screens.ChangeScreensWithTransition({"never"}, {.BeforeUncover = Window().Saying("uncover")});
  // The first out is still running, so the second change uses it; never is not made, and its
  // uncover callback is not called.
  Pass(0.2f);
  Window().Screens.ChangeScreensWithTransition({"quick"});
  EXPECT_EQ(CountTransitions(), 2);
  EXPECT_EQ(Taken(), (Lines{"top close", "quick show"}));
  EXPECT_TRUE(IsClear());
}

TEST_F(ScreenChangerTest, AChangeOfWindowsOrScenesLendsItsCover) {
  for (bool changesScene : {false, true}) {
    TransitionCode code("team/slow");
    changesScene ? Common::SceneTransition().Transit(code) : Common::Window().Transit(code);
    EXPECT_EQ(CountTransitions(), 2) << changesScene;
    Lines heard = Taken();
    // The first line is the close of the old screen, top in the first round and slow in the
    // second.
    EXPECT_EQ(Lines(heard.begin() + 1, heard.end()), (Lines{"slow show", "uncover"})) << changesScene;
    EXPECT_TRUE(IsClear());
  }
}

TEST_F(ScreenChangerTest, AWindowThatGoesMeanwhileLeavesNoCover) {
  Window().Screens.ChangeScreensWithTransition({"never"});
  Pass(1);
  Common::Window().Transit(TransitionCode("team"));
  // The out ended within the second before, so just the in is counted.
  EXPECT_EQ(CountTransitions(), 1);
  EXPECT_TRUE(IsClear());

  Window().Screens.ChangeScreensWithTransition({"never"});
  Pass(1);
  // No change of windows is there to lift the cover; the changer does it when its window closes.
  Window().Close();
  Pass(1);
  EXPECT_TRUE(IsClear());
}

}  // namespace
