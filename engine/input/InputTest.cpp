#include "engine/input/Input.h"

#include <gtest/gtest.h>

#include "engine/engine.h"

using namespace engine;

namespace {

class InputTest : public testing::Test {
protected:
  void SetUp() override { App::Start({.ManualClock = true}); }
  void TearDown() override { App::Shutdown(); }
};

TEST_F(InputTest, ATouchShowsEachOfItsPhases) {
  Input::Test::Press({10, 20});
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
    App::Step();
    App::Step();
  }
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

}  // namespace
