#pragma once
#include <gtest/gtest.h>

#include "engine/engine.h"
#include "engine/files/Resources.h"
#include "engine/input/Input.h"
#include "engine/layout/LayoutFile.h"

namespace engine {

// Layouts on a canvas where a unit is a pixel, touched through Input::Test.
class UiTest : public testing::Test {
protected:
  void SetUp() override {
    App::Start({.ManualClock = true, .Seed = 1});
    Log::ClearLines();
    Log::SetFilter(LogLevel::Warning);
  }
  void TearDown() override {
    EXPECT_EQ(Log::Lines(), _expectedLines);
    Log::SetFilter(LogLevel::Info);
    App::Shutdown();
  }

  Ref<SceneObject> Show(const std::string& elements) {
    std::string path = testing::UnitTest::GetInstance()->current_test_info()->name();
    detail::ParseLayout(path, R"(<Canvas rect="0 0 1138 640" Mode="Overlay"><Raycaster here="1"/>)"
                              R"(<EventSystem plain="1"/>)" +
                                  elements + "</Canvas>");
    _canvas = Clone(Resources::Load<SceneObject>(path));
    App::Step();
    return _canvas;
  }
  // The component on the object of that name.
  template <class T>
  Ref<T> Get(const std::string& name) {
    for (auto& found : _canvas->GetBelow<T>(true)) {
      if (As<Component>(found)->SceneObject()->Name() == name) return found;
    }
    ADD_FAILURE() << "no " << name;
    return {};
  }

  // Pixels, from units about the middle of the canvas.
  static Vec2 At(float x, float y) { return {569 + x, 320 + y}; }
  static void Tap(Vec2 place) {
    Input::Test::Press(place);
    Input::Test::Release();
    Steps(2);
  }
  static void Steps(int count) {
    for (int i = 0; i < count; i++) App::Step();
  }

  std::vector<std::string> _expectedLines;

private:
  Ref<SceneObject> _canvas;
};

}  // namespace engine
