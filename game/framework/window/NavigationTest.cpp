/*
 * Gives the navigation tests windows that write what happens to them into the trace, and helpers
 * that step the real shell. SetUp puts test layouts under the paths of real windows, EnterHome
 * goes through a whole scene change, and StepUntil waits for a condition with a limit.
 */
#include "game/framework/window/NavigationTest.h"

#include "game/framework/loading/TransitionLoadingWindow.h"
#include "game/framework/transition/TransitionManager.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "game/framework/window/UiManager.h"
#include "game/home/BareHomeTest.h"

REGISTER(NavigationTestWindow);

void NavigationTestWindow::OnInitialization() {
  Say("init");
  // With false in the layout, the window stays unready until a test changes it.
  SetIsReady(_isReadyAtOnce);
}

void NavigationTestWindow::Say(const std::string& what) {
  std::string name = SceneObject()->Name();
  // Drops what stands before the first slash: "a/sabbath" becomes "sabbath". Without a slash, find
  // gives npos, npos + 1 is 0, and the whole name stays.
  frameworkTrace.push_back(name.substr(name.find('/') + 1) + ": " + what);
}

void NavigationTest::SetUp() {
  FrameworkTest::SetUp();
  for (const char* name : {"sabbath_window", "rune_craft_window", "inventory_window"}) {
    // Inactive at first, so that only being shown makes the window visible.
    engine::detail::ParseLayout(std::string("Prefab/") + name, R"(<NavigationTestWindow active="0"/>)");
  }
  engine::detail::ParseLayout("Prefab/rune_exchange_window",
                              R"(<NavigationTestWindow active="0" _isReadyAtOnce="false"/>)");
}

void NavigationTest::EnterHome(const std::string& code) {
  UseBareHome();
  Common::SceneTransition().LoadScene(Define::Scene::Home, TransitionCode(code));
  // The change can be over while the cover is still opening, so both have to end.
  StepUntil([] { return !Common::SceneTransition().IsChanging() && !Common::Transition().CurrentTransition(); });
  // Throws away what was traced on the way in, so a test starts with an empty trace.
  Taken();
}

void NavigationTest::StepUntil(const std::function<bool()>& isMet) {
  constexpr int tenSeconds = 600;
  // The condition is tested before each step, so one that already holds costs no frame. At sixty
  // steps a second, 600 are ten seconds.
  for (int i = 0; i < tenSeconds && !isMet(); i++) engine::App::Step();
  EXPECT_TRUE(isMet());
}

bool NavigationTest::IsLoading() { return Common::Ui().Loading().SceneObject()->IsActive(); }
