/*
 * Opens the home window before each test and gives access to the frame around it, with waits in
 * seconds and taps on a part.
 */
#pragma once
#include "engine/input/Input.h"
#include "engine/render/Camera.h"
#include "game/framework/edge/EdgeWindow.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/NavigationTest.h"

// The frame around a window of the home scene.
class EdgeTest : public NavigationTest {
protected:
  void SetUp() override {
    NavigationTest::SetUp();
    EnterHome();
  }

  static EdgeWindow& Edge() { return *Common::MainCanvas().Edge(); }
  // Rounds to whole frames at 60 a second: 0.15 gives 9, where cutting off could lose one.
  static void Pass(float seconds) { Steps(static_cast<int>(std::lround(seconds * 60))); }
  // The middle of it.
  static void TapOn(const CorvaneBehaviour& part) {
    engine::Vec2 middle = part.RectTransform()->Rect().Center();
    engine::Vec3 place = part.RectTransform()->ToWorld({middle.x, middle.y, 0});
    // The press needs pixels, so the middle goes from the part's own space to the world and then
    // through the UI camera.
    engine::Vec3 pixels = Common::MainCanvas().UiCamera()->WorldToScreen(place);
    engine::Input::Test::Press({pixels.x, pixels.y});
    engine::Input::Test::Release();
    Pass(0.5f);
  }
};
