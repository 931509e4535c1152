#pragma once
#include <epoxy/gl.h>
#include <malloc.h>

#include "engine/app/Comparison.h"
#include "engine/audio/HeardSounds.h"
#include "engine/files/TestFolder.h"
#include "engine/object/Scene.h"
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
  static double MedianFrame(size_t count = 50) {
    std::vector<double> frames(count);
    std::ranges::generate(frames, DrawnFrame);
    return engine::Median(frames);
  }
  // Limit: the same triangles drawn once more, with nothing done beside it.
  static void CompareWithBareFrames(benchmark::State& state) {
    DrawnFrame();
    engine::Compare(
        state, DrawnFrame,
        [] {
          engine::detail::RepeatFrame();
          glFinish();
        },
        1.25);
  }
  // What is in use, without the sounds that only roads keep.
  static double HeapBytes() {
    std::exchange(engine::detail::HeardSounds(), {});
    struct mallinfo2 heap = mallinfo2();
    return static_cast<double>(heap.uordblks + heap.hblkhd);
  }
  // Reports what has grown between the fifth round and the fiftieth. The server's share is in it.
  static void MeasureGrowth(benchmark::State& state, const std::function<void()>& round) {
    auto play = [&](int rounds) {
      while (rounds-- > 0) round();
      return std::pair<double, double>(HeapBytes(), engine::FindAll<engine::Component>().size());
    };
    auto [heap, components] = play(5);
    for (auto _ : state) {
      auto [laterHeap, laterComponents] = play(45);
      state.counters["heap_MB"] = heap / 1e6;
      state.counters["grown_MB"] = (laterHeap - heap) / 1e6;
      state.counters["grown_components"] = laterComponents - components;
    }
  }

private:
  engine::TestFolder _folder;
  std::optional<RoadWorld> _world;
  engine::Player _player;
};
