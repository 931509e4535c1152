/*
 * Drives the window manager step by step from the home window and compares the lines which the
 * windows write to a trace as they are closed, initialized, given a code and shown. The tests
 * cover a full change, a change overtaken by another, settings that last for one change, and the
 * closing of the manager under its cover. Taken hands out the lines written since it was last
 * called, so each comparison covers just the steps before it.
 */
#include "game/framework/window/WindowManager.h"

#include "game/framework/transition/TransitionManager.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/NavigationTest.h"

namespace {

using Define::Window::WindowKind;

class WindowManagerTest : public NavigationTest {
protected:
  void SetUp() override {
    NavigationTest::SetUp();
    EnterHome();
  }
  // The loading window hides before the opening transition has run, so both have to be gone.
  static bool IsAtRest() { return !IsLoading() && !Common::Transition().CurrentTransition(); }
};

TEST_F(WindowManagerTest, ChangesTheWindowBehindACover) {
  WindowManager& windows = Common::Window();
  // This code adds a window: its lines are there without a step, and the current kind stays that
  // of the window beneath.
  windows.Transit(TransitionCode("inventory"));
  EXPECT_EQ(Taken(), (Lines{"inventory_window: init", "inventory_window: inventory", "inventory_window: show"}));
  EXPECT_EQ(windows.CurrentWindowKind(), WindowKind::Sabbath);

  windows.Change(TransitionCode("runeCraft/7"), {windows, [] { frameworkTrace.push_back("between"); }});
  // The cover is still closing at this point, so no window has been touched yet.
  Steps(28);
  EXPECT_TRUE(Common::Transition().CurrentTransition());
  EXPECT_EQ(Taken(), Lines());
  StepUntil(IsLoading);
  StepUntil([] { return !IsLoading(); });
  // The added window closes before the current one, and the callback runs when both are closed and
  // the new one isn't yet initialized.
  EXPECT_EQ(Taken(), (Lines{"inventory_window: close", "sabbath_window: close", "between", "rune_craft_window: init",
                            "rune_craft_window: runeCraft/7", "rune_craft_window: show"}));
  EXPECT_TRUE(Common::Transition().CurrentTransition());
  StepUntil(IsAtRest);
  EXPECT_EQ(windows.CurrentWindowKind(), WindowKind::RuneCraft);
  EXPECT_FALSE(engine::Find("main_camera"));

  windows.Reload();
  StepUntil(IsLoading);
  StepUntil(IsAtRest);
  // Reload passes the kind alone, hence no code where the first opening had runeCraft/7.
  EXPECT_EQ(Taken(), (Lines{"rune_craft_window: close", "rune_craft_window: init", "rune_craft_window: no code",
                            "rune_craft_window: show"}));
}

TEST_F(WindowManagerTest, TheLatestChangeWins) {
  WindowManager& windows = Common::Window();
  windows.Transit(TransitionCode("runeExchange"));
  Steps(10);
  // The first order is stopped before it replaces a window, so the trace has one close and only
  // the second code.
  windows.Transit(TransitionCode("runeExchange/2"));  // during the first cover
  StepUntil(IsLoading);
  Steps(300);  // it never gets ready, and an error sends the player back
  EXPECT_TRUE(IsLoading());
  EXPECT_EQ(Taken(),
            (Lines{"sabbath_window: close", "rune_exchange_window: init", "rune_exchange_window: runeExchange/2"}));
  windows.Transit(TransitionCode("sabbath"));
  // The cover of the ended change stays up for the new one, with no gap between them.
  EXPECT_TRUE(IsLoading());
  StepUntil(IsAtRest);
  EXPECT_EQ(Taken(), (Lines{"rune_exchange_window: close", "sabbath_window: init", "sabbath_window: sabbath",
                            "sabbath_window: show"}));
  // Time enough for a leftover of the stopped change to show itself in the trace.
  Steps(300);
  EXPECT_EQ(Taken(), Lines());
  EXPECT_TRUE(IsAtRest());
}

TEST_F(WindowManagerTest, SettingsCountForOneChange) {
  struct Transitions : engine::Component {};
  WindowManager& windows = Common::Window();
  Steps(1);
  engine::Log::ClearLines();
  windows.SetTransitionOut("nothing of that name").Change(WindowKind::RuneCraft);
  StepUntil(IsLoading);
  StepUntil(IsAtRest);
  windows.Change(WindowKind::Sabbath);
  StepUntil(IsLoading);
  StepUntil(IsAtRest);
  // Two changes give one error, as the second is back to the default transition.
  _expectedErrors = {"error [undefined] there is no transition nothing of that name"};
}

TEST_F(WindowManagerTest, ClosingTheManagerTakesItsCoverDown) {
  Common::Window().Transit(TransitionCode("runeExchange"));
  StepUntil(IsLoading);
  // The change is still waiting here, so the loading window can go only through the manager's own
  // closing.
  WindowManager::Clean();
  EXPECT_FALSE(IsLoading());
  Steps(1);
  EXPECT_FALSE(Common::Window().CurrentWindow());
}

}  // namespace
