/*
 * Drives home with the back key: it closes the window on top, then raises the question, then
 * dismisses it, and only OK ends the game.
 */
#include "game/home/HomeWindow.h"

#include "engine/input/Input.h"
#include "engine/testing/Player.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/NavigationTest.h"
#include "game/framework/window/WindowManager.h"

namespace {

class HomeWindowTest : public NavigationTest {
protected:
  // The steps after the key let windows and popups finish opening or closing before anything is
  // checked.
  static void PressBack() {
    engine::Input::Test::Key(engine::Key::Escape);
    Steps(60);
  }
};

TEST_F(HomeWindowTest, BackKeyAsksBeforeItEndsTheGame) {
  EnterHome("home");
  Common::Window().Transit(TransitionCode("help"));
  Steps(10);
  PressBack();  // closes what lies over home
  EXPECT_FALSE(Common::PopUp().IsOpen());
  EXPECT_FALSE(Common::Window().IsCovered(*Common::Window().CurrentWindow()));
  PressBack();
  EXPECT_TRUE(Common::PopUp().IsOpen());
  // With the question open, the same key takes it away and the game goes on.
  PressBack();
  EXPECT_FALSE(Common::PopUp().IsOpen());
  EXPECT_FALSE(engine::App::IsQuitting());
  Steps(120);  // the key rests for a while
  PressBack();
  ASSERT_TRUE(Common::PopUp().IsOpen());
  engine::Player().Tap("OK");
  Steps(60);
  EXPECT_TRUE(engine::App::IsQuitting());
}

}  // namespace
