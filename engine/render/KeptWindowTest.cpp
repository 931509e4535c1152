/*
 * Runs the app with real SDL windows on the off-screen driver, moves and resizes them, and starts
 * again to see what came back. The starts of one test share a data folder, so the preferences
 * carry over from one to the next. Expected places follow from the display's size and the default
 * window of 1138 by 640.
 */
#include <SDL.h>
#include <gtest/gtest.h>

#include "engine/engine.h"
#include "engine/files/Files.h"
#include "engine/files/Prefs.h"
#include "engine/files/TestFolder.h"
#include "engine/render/Screen.h"
#include "engine/render/ScreenState.h"

namespace engine {
namespace {

// Windows on a display of 1024 by 768 that nobody sees.
class KeptWindowTest : public testing::Test {
protected:
  // Naming the driver outright keeps OpenContext from taking it for a missing display.
  void SetUp() override { setenv("SDL_VIDEODRIVER", "offscreen", 1); }
  void TearDown() override {
    App::Shutdown();
    unsetenv("SDL_VIDEODRIVER");
  }
  void Start(GraphicsMode mode = GraphicsMode::Window) {
    App::Start({.Graphics = mode, .ManualClock = true, .DataPath = _folder.Path});
  }
  static void Pass(float seconds) {
    // Counts on 60 steps a second, so Pass(1) makes 60.
    for (int i = 0; i < seconds * 60; i++) App::Step();
  }
  static void Store(const SDL_Rect& area) {
    Prefs::SetInt("WindowX", area.x);
    Prefs::SetInt("WindowY", area.y);
    Prefs::SetInt("WindowWidth", area.w);
    Prefs::SetInt("WindowHeight", area.h);
  }
  static std::array<int, 4> Area() {
    std::array<int, 4> area{};
    SDL_GetWindowPosition(SDL_GL_GetCurrentWindow(), &area[0], &area[1]);
    SDL_GetWindowSize(SDL_GL_GetCurrentWindow(), &area[2], &area[3]);
    return area;
  }

  TestFolder _folder;
};
using Sizes = std::array<int, 4>;

TEST_F(KeptWindowTest, ComesBackAsItWasLeft) {
  Start();
  SDL_SetWindowPosition(SDL_GL_GetCurrentWindow(), 30, 40);
  SDL_SetWindowSize(SDL_GL_GetCurrentWindow(), 800, 500);
  Start();
  EXPECT_EQ(Area(), (Sizes{30, 40, 800, 500}));
  detail::ScreenState::SwitchFullScreen();
  Start();
  EXPECT_TRUE(SDL_GetWindowFlags(SDL_GL_GetCurrentWindow()) & SDL_WINDOW_FULLSCREEN);
  // Longer than the half second for which a window must hold still before Note stores it. The size
  // is left out while it fills the screen.
  Pass(1);
  EXPECT_EQ(Prefs::GetInt("WindowWidth"), 800) << "what it takes back";
}

TEST_F(KeptWindowTest, StaysWhereADisplayHoldsIt) {
  constexpr int width = 1138, height = 640, left = (1024 - width) / 2, top = (768 - height) / 2;
  // The second is pushed back inside: x from -300 to 0, y from 500 to 768 - 600 = 168. The third
  // ends at 1024 - 900 = 124. The last two are too wide or too low, so the default size is
  // centred, with left at -57.
  const std::pair<SDL_Rect, Sizes> cases[]{{{100, 90, 900, 600}, {100, 90, 900, 600}},
                                           {{-300, 500, 900, 600}, {0, 168, 900, 600}},
                                           {{2500, 100, 900, 600}, {124, 100, 900, 600}},  // another display is gone
                                           {{0, 0, 1600, 700}, {left, top, width, height}},
                                           {{100, 90, 900, 1}, {left, top, width, height}}};
  for (auto& [kept, shown] : cases) {
    // Prefs can be written here with no window open, whose closing would store its own place over
    // the test's.
    Start(GraphicsMode::None);
    Store(kept);
    Start();
    EXPECT_EQ(Area(), shown) << kept.x << " " << kept.w;
  }
}

TEST_F(KeptWindowTest, IsKeptWhileTheGameRunsAndOnlyWithAWindow) {
  auto stored = [this] { return ReadText(_folder.Path + "/preferences.json").value_or(""); };
  Start(GraphicsMode::Offscreen);
  Pass(2);
  App::Shutdown();
  EXPECT_EQ(stored(), "");
  Start();
  SDL_SetWindowSize(SDL_GL_GetCurrentWindow(), 801, 500);
  // The app still runs when the file is read, so 801 must come from Note and not from closing.
  Pass(2);
  EXPECT_NE(stored().find("801"), std::string::npos);
  Start(GraphicsMode::Offscreen);
  EXPECT_EQ(Screen::Width(), 1138);
}

}  // namespace
}  // namespace engine
