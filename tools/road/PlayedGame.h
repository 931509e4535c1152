#pragma once
#include <epoxy/gl.h>

#include "engine/app/Comparison.h"
#include "engine/files/TestFolder.h"
#include "engine/render/Scenery.h"
#include "engine/testing/Player.h"
#include "engine/testing/Road.h"
#include "game/net/InstallationSettings.h"
#include "tools/road/RoadWorld.h"

// For benchmarks: the whole game, played by the words of roads.
class PlayedGame {
public:
  explicit PlayedGame(const char* firstStep) {
    InstallationSettings::Prepare(_folder.Path);
    _world.emplace(StartOptions{.IsHeadless = true, .Data = _folder.Path});
    Play({firstStep});
  }
  ~PlayedGame() { engine::App::Shutdown(); }

  void Play(std::initializer_list<const char*> steps) {
    for (const char* step : steps) engine::PlayStep(_player, step);
  }
  // Seconds.
  static double DrawnFrame() {
    return engine::Seconds([] {
      engine::App::Step(1 / 30.f);
      engine::detail::DrawFrame();
      glFinish();
    });
  }

private:
  engine::TestFolder _folder;
  std::optional<RoadWorld> _world;
  engine::Player _player;
};
