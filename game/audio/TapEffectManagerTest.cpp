/*
 * Feeds simulated touches into the running user interface and looks for the effects in rendered
 * pixels. SetUp keeps a picture without effects in _calm, and Sparkles compares a small square of
 * a fresh picture with it. Input is seen only when Steps lets frames pass, so the number of steps
 * is part of each test.
 */
#include "game/audio/TapEffectManager.h"

#include "engine/app/Time.h"
#include "engine/input/Input.h"
#include "engine/render/PictureTest.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/window/UiManager.h"

namespace {

using namespace engine;

class TapEffectManagerTest : public PictureTest {
protected:
  void SetUp() override {
    PictureTest::SetUp();
    Common::Ui().FrontPopup("").Show();  // the foremost of the user interface
    Steps(30);
    Draw();
    ASSERT_GT(Pixel(0, 20)[1], 200) << "no paper";
    _calm = _picture;
  }
  // The first picture of a software driver is a shade off its later ones.
  static bool IsAlike(uint8_t a, uint8_t b) { return std::abs(a - b) <= 4; }
  // Whether something has been added to the picture around that place, in pixels from the bottom left.
  bool Sparkles(int x, int y) {
    constexpr int reach = 40;
    Draw();
    for (int row = _picture.Height - y - reach; row < _picture.Height - y + reach; row++) {
      // Rows count from the top but y from the bottom, with four bytes per pixel. For x = 100 this
      // compares 320 bytes, the pixels 60 to 139.
      size_t from = (static_cast<size_t>(row) * _picture.Width + x - reach) * 4;
      if (!std::equal(&_picture.Data[from], &_picture.Data[from + 8 * reach], &_calm.Data[from], IsAlike)) return true;
    }
    return false;
  }
  static void Tap(Vec2 place) {
    Input::Test::Press(place);
    Steps(1);
    Input::Test::Release();
    Steps(5);
  }
  static void Drag(int from, int to, float y) {
    for (int x = from; x <= to; x += 15) {
      Input::Test::Move({static_cast<float>(x), y});
      Steps(1);
    }
  }

  detail::Picture _calm;
};

TEST_F(TapEffectManagerTest, EachTapBurstsAboveThePopupsAndLeavesNothing) {
  // Both bursts have to start and fade at this scale, so they can't depend on scaled time.
  Time::SetScale(0);  // a paused battle
  Tap({569, 340});
  EXPECT_TRUE(Sparkles(569, 340));
  EXPECT_FALSE(Sparkles(100, 100));
  Tap({100, 100});
  EXPECT_TRUE(Sparkles(100, 100));
  EXPECT_TRUE(Sparkles(569, 340)) << "the first one finishes where it is";
  Steps(50);
  Draw();
  EXPECT_TRUE(std::ranges::equal(_picture.Data, _calm.Data, IsAlike));
}

TEST_F(TapEffectManagerTest, TheTrailRunsWhileTheFingerMoves) {
  Input::Test::Press({100, 80});
  Steps(60);
  EXPECT_FALSE(Sparkles(100, 80));
  Drag(100, 400, 80);
  EXPECT_TRUE(Sparkles(250, 80));
  EXPECT_TRUE(Sparkles(400, 80));
  Steps(60);
  EXPECT_FALSE(Sparkles(400, 80));

  Drag(415, 500, 80);
  FindFirst<TapEffectManager>()->OnPause(true);
  // No step lies between the pause and this drag, so the manager sees no resting finger and keeps
  // the trail off.
  Drag(515, 800, 80);
  EXPECT_FALSE(Sparkles(750, 80));
  // One frame without movement counts as rest, after which the next drag starts the trail anew.
  Steps(1);
  Drag(815, 1000, 80);
  EXPECT_TRUE(Sparkles(950, 80));
}

}  // namespace
