#pragma once
#include <gtest/gtest.h>

#include <optional>

#include "engine/app/App.h"
#include "engine/files/TestFolder.h"
#include "engine/testing/Player.h"
#include "engine/testing/Road.h"
#include "game/framework/Common.h"
#include "game/framework/window/WindowManager.h"
#include "tools/road/RoadWorld.h"

// The whole game with a regular player at home, for what a road can't say: codes, the time scale, the browser.
class ServicesTest : public testing::Test {
protected:
  explicit ServicesTest(const std::string& firstStep = "situation regular") {
    _world.emplace(StartOptions{.IsHeadless = true, .Data = _folder.Path});
    Play({firstStep, "frames 30"});
  }
  ~ServicesTest() override { engine::App::Shutdown(); }

  void Play(std::initializer_list<std::string> steps) {
    for (const std::string& step : steps) engine::PlayStep(player, step);
  }
  void Open(const std::string& code) {
    Common::Window().Transit(TransitionCode(code));
    player.Pass(1.5f);
  }
  void Back() { Play({"key back", "pass 0.5"}); }

  const engine::TestFolder _folder;
  engine::Player player{engine::ShotFolder()};
  std::optional<RoadWorld> _world;
};
