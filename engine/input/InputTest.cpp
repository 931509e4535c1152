/*
 * Tests of input that run the app frame by frame. Most put touches and keys in through
 * Input::Test, step the app and then read what the game would see. The last opens a window on
 * SDL's offscreen driver and hands key events straight to HandleSdlEvent, to tell the keys of the
 * window from those of the game.
 */
#include "engine/input/Input.h"

#include <SDL.h>
#include <gtest/gtest.h>

#include <cstdlib>

#include "engine/engine.h"
#include "engine/input/SdlEvents.h"

using namespace engine;

namespace {

class InputTest : public testing::Test {
protected:
  // Frames pass when a test calls App::Step, so each expectation speaks of a known frame.
  void SetUp() override { App::Start({.ManualClock = true}); }
  void TearDown() override { App::Shutdown(); }
};

TEST_F(InputTest, ATouchShowsEachOfItsPhases) {
  Input::Test::Press({10, 20});
  // Queued input shows from the next step on.
  EXPECT_EQ(Input::TouchCount(), 0);
  Input::Test::Release();  // in the same moment: both phases still last a frame
  App::Step();
  ASSERT_EQ(Input::TouchCount(), 1);
  EXPECT_EQ(Input::GetTouch(0).Phase, TouchPhase::Begin);
  EXPECT_EQ(Input::GetTouch(0).Position, Vec2(10, 20));
  App::Step();
  EXPECT_EQ(Input::GetTouch(0).Phase, TouchPhase::Ended);
  App::Step();
  EXPECT_EQ(Input::TouchCount(), 0);
  EXPECT_EQ(Input::PointerPosition(), Vec2(10, 20));
  EXPECT_THROW(Input::GetTouch(0), std::out_of_range);

  Input::Test::Press({0, 0});
  App::Step();
  // Both moves fall into one frame and add up to (5, 10). With 10 pixels for 1, that gives 0.5 and
  // 1.
  Input::Test::Move({0, 10});
  Input::Test::Move({5, 10});
  App::Step();
  EXPECT_EQ(Input::GetTouch(0).Phase, TouchPhase::Moved);
  EXPECT_FLOAT_EQ(Input::Axis("Mouse X"), 0.5f);
  EXPECT_FLOAT_EQ(Input::Axis("Mouse Y"), 1);
  EXPECT_EQ(Input::Axis("Mouse Z"), 0);
  App::Step();
  EXPECT_EQ(Input::GetTouch(0).Phase, TouchPhase::Stationary);
  EXPECT_EQ(Input::Axis("Mouse X"), 0);
  Input::Test::Cancel();
  App::Step();
  EXPECT_EQ(Input::GetTouch(0).Phase, TouchPhase::Canceled);
}

TEST_F(InputTest, ASecondFingerCountsOnlyWhenItMay) {
  for (bool takesSeveral : {true, false}) {
    Input::SetMultiTouch(takesSeveral);
    Input::Test::Press({1, 1}, 0);
    Input::Test::Press({2, 2}, 1);
    Input::Test::Move({3, 3}, 1);
    App::Step();
    EXPECT_EQ(Input::TouchCount(), takesSeveral ? 2 : 1);
    EXPECT_EQ(Input::PointerPosition(), Vec2(1, 1));
    Input::Test::Release(0);
    Input::Test::Release(1);
    // One step shows the Ended phase, the next removes the touches before the second round.
    App::Step();
    App::Step();
  }
}

TEST_F(InputTest, TheFingerThatStaysHasOnlyMovedItsOwnWay) {
  Input::Test::Press({0, 0}, 0);
  Input::Test::Press({300, 0}, 1);
  App::Step();
  Input::Test::Release(0);
  App::Step();
  // The pointer has passed from finger 0 to finger 1, 300 pixels away. Only the 10 pixels that
  // finger 1 moved may count: 1, not 31.
  Input::Test::Move({310, 0}, 1);
  App::Step();
  EXPECT_FLOAT_EQ(Input::Axis("Mouse X"), 1);
  EXPECT_EQ(Input::PointerPosition(), Vec2(310, 0));
}

TEST_F(InputTest, AKeyIsDownForOneFrame) {
  Input::Test::Key(Key::Escape);
  EXPECT_FALSE(Input::KeyDown(Key::Escape));
  App::Step();
  EXPECT_TRUE(Input::KeyDown(Key::Escape));
  EXPECT_FALSE(Input::KeyDown(Key::Enter));
  App::Step();
  EXPECT_FALSE(Input::KeyDown(Key::Escape));
}

TEST(WindowKeysTest, FillTheScreenAndGiveTheWindowBack) {
  // Needed just while SDL starts, so it is taken back right after.
  setenv("SDL_VIDEODRIVER", "offscreen", 1);
  App::Start({.Graphics = GraphicsMode::Window, .ManualClock = true, .Title = "ルミヴェル"});
  unsetenv("SDL_VIDEODRIVER");
  SDL_Window* window = SDL_GL_GetCurrentWindow();
  ASSERT_TRUE(window);
  EXPECT_STREQ(SDL_GetWindowTitle(window), "ルミヴェル");
  // Each case goes on from the state the one before it left: full, still full, window, full,
  // window.
  const std::tuple<SDL_Keycode, Uint16, bool> cases[]{{SDLK_F11, KMOD_NONE, true},
                                                      {SDLK_RETURN, KMOD_NONE, true},
                                                      {SDLK_RETURN, KMOD_LALT, false},
                                                      {SDLK_KP_ENTER, KMOD_RALT, true},
                                                      {SDLK_F11, KMOD_NONE, false}};
  for (auto [key, modifiers, isFull] : cases) {
    SDL_Event event{};
    event.type = SDL_KEYDOWN;
    event.key.keysym.sym = key;
    event.key.keysym.mod = modifiers;
    detail::HandleSdlEvent(event);
    // A repeat must not switch the window back.
    event.key.repeat = 1;  // it is still held
    detail::HandleSdlEvent(event);
    App::Step();
    EXPECT_EQ((SDL_GetWindowFlags(window) & SDL_WINDOW_FULLSCREEN) != 0, isFull);
    EXPECT_EQ(Input::KeyDown(Key::Enter), key == SDLK_RETURN && modifiers == KMOD_NONE) << "the game's own key";
  }
  App::Shutdown();
}

}  // namespace
