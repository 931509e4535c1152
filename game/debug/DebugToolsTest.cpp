/*
 * Plays scripted taps on the debug panel and a sample scene, then compares the engine's state with
 * what the screen should have caused. The fixtures open the panel or the scene in their
 * constructors, so each test starts with it in place. Scripts and direct checks alternate, since a
 * check sees only what the steps before it have done.
 */
#include "engine/app/Time.h"
#include "engine/files/Config.h"
#include "engine/files/Log.h"
#include "engine/files/Prefs.h"
#include "engine/render/Screen.h"
#include "engine/services/Recorder.h"
#include "game/data/DataManager.h"
#include "game/data/PlayerPrefsManager.h"
#include "game/debug/samples/framework/SampleGenerateController.h"
#include "game/services/ServicesTest.h"

class DebugPanelTest : public ServicesTest {
protected:
  DebugPanelTest() { Play({"debug panel", "tap debug_trigger"}); }
  static bool HasLogged(const std::string& text) {
    return std::ranges::any_of(engine::Log::Lines(), [&](auto& line) { return line.find(text) != line.npos; });
  }
};

TEST_F(DebugPanelTest, TheGeneralPageWorksWhileTimeStands) {
  // The taps go on until the scale is 0, and ten taps up lead back to exactly 1 below. A scale
  // that had sunk under 0 would end short of that.
  for (int i = 0; i < 11; i++) Play({"tap _minusButton in TimeScale"});
  EXPECT_EQ(engine::Time::Scale(), 0);
  // Noted beforehand, because UseMock is tapped twice and must leave the end point as it was.
  const std::string endPoint = Common::PlayerPrefs().IpEndPoint();
  Play({"tap UseMock", "tap DisplayApiUrl", "wait ServerUrl ==> " + endPoint + "/v1", "tap UseMock",
        "tap Open DebugMenu"});
  EXPECT_EQ(Common::PlayerPrefs().IpEndPoint(), endPoint);
  EXPECT_NE(engine::Recorder::Calls("browser").back().find("/Debug?debugUserId=1&pf=google"), std::string::npos);
  for (int i = 0; i < 10; i++) Play({"tap _plusButton in TimeScale"});
  EXPECT_EQ(engine::Time::Scale(), 1);

  engine::Config::Set("Debug.TestPassword", "pass2468");
  Play({"tap Account Coordination", "wait ID : 10000001", "tap DelvoInfo", "wait DelvoAppId: "});
  // The password is emptied again before the log is searched for it, so later steps run without
  // one.
  engine::Config::Set("Debug.TestPassword", "");
  EXPECT_FALSE(HasLogged("pass2468"));
  Play({"error a test of the crash report", "tap SendCrashReportTestLog", "tap _minusButton in PinAlignment",
        "wait BottomLeft", "tap DeletePlayerPrefs"});
  // Deleting the preferences must also do away with the user id that the page showed above.
  EXPECT_NE(Common::PlayerPrefs().MyUserId(), "10000001");
  Play({"tap 20 620", "see not debug_window"});
}

TEST_F(DebugPanelTest, TheQualityPageWritesThePresentRows) {
  // Subscribing brings the present value at once, so counting from -1 leaves only the later
  // notices.
  int notices = -1;
  engine::Subscription listener = Common::Data().CurrentQuality.Subscribe(engine::App::Owner(), [&] { notices++; });
  // A reference to the row in use, so the change made by the tap can be read here without asking
  // again.
  auto& effects = Common::Data().CurrentQuality.Value()->EffectQualitySetting;
  bool swings = effects.UseSwingBone;
  Play({"tap Quality", "tap Use SwingBone", "tap Use Particle", "tap Use LightBeam"});
  EXPECT_NE(effects.UseSwingBone, swings);
  // Three taps lead from x1 through x2 and x4 to x8.
  for (int i = 0; i < 3; i++) Play({"tap _plusButton in Antialias ( x1 x2 x4 x8 )"});
  EXPECT_EQ(engine::Screen::MultiSample(), 8);
  Play({"tap _slider in GraphicResolutionRatio", "pass 0.1"});
  EXPECT_EQ(engine::Screen::Width(), engine::Screen::NativeWidth() / 2);
  EXPECT_EQ(notices, 1);
  // The listener writes to a local variable but is subscribed for the app, so it has to go before
  // the test returns.
  listener.Dispose();
}

class SampleScenesTest : public ServicesTest {
protected:
  SampleScenesTest() : ServicesTest("scene SampleUi") {}
};

TEST_F(SampleScenesTest, CubesComeOneAFrameAndGoWithTheirController) {
  // The controller is looked up at each call, since closing and showing may put another in its
  // place.
  auto cubes = [] { return engine::FindFirst<SampleGenerateController>()->Component3Ds.size(); };
  Play({"tap Initialize"});
  size_t before = cubes();
  // A single step must add a single cube; the rest come while the loading sign is up, until there
  // are 50.
  engine::App::Step();
  EXPECT_EQ(cubes(), before + 1);
  Play({"wait gone Now Loading"});
  EXPECT_EQ(cubes(), 50u);
  Play({"tap Close", "tap Show"});
  EXPECT_EQ(cubes(), 0u);
  // An empty list alone would not show that the cubes themselves have left the scene.
  EXPECT_FALSE(engine::Find("cube"));
}
