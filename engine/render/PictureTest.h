#pragma once
#include "engine/files/Paths.h"
#include "engine/files/TestFolder.h"
#include "engine/render/Png.h"
#include "engine/render/Screen.h"
#include "engine/render/ScreenState.h"
#include "engine/ui/UiTest.h"

namespace engine {

// Looks at what is drawn. Saved pictures lie in the folder "shots" beside the program, for people.
class PictureTest : public UiTest {
protected:
  void SetUp() override {
    App::Start(
        {.Graphics = GraphicsMode::Offscreen, .ManualClock = true, .Seed = 1, .ContentPath = Paths::BuiltContent()});
    Log::ClearLines();
    Log::SetFilter(LogLevel::Warning);
  }

  // Draws the present state.
  void Draw() { _picture = detail::LastFrame().value(); }
  // At units about the middle of the canvas; 0…255 each.
  std::array<int, 3> Pixel(float x, float y) const {
    Vec2 place = At(x, y);
    int row = _picture.Height - 1 - static_cast<int>(place.y), column = static_cast<int>(place.x);
    const uint8_t* pixel = &_picture.Data[(static_cast<size_t>(row) * _picture.Width + column) * 4];
    return {pixel[0], pixel[1], pixel[2]};
  }
  static void Save(const std::string& name) { EXPECT_TRUE(Screen::SavePng(ShotFolder() + "/" + name + ".png")); }

  static constexpr std::array<int, 3> Black{0, 0, 0}, White{255, 255, 255}, Red{255, 0, 0}, Green{0, 255, 0},
      Blue{0, 0, 255};

  detail::Picture _picture;
};

}  // namespace engine
