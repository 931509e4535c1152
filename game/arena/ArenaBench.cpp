/*
 * Measures the arena in a played game: the frame time of its top screen, and what repeated rounds
 * through its screens leave in memory and in the scene.
 */
#include "engine/object/Scene.h"
#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "tools/road/PlayedGame.h"

namespace {

// Four figures and the menu. Ratio: to a page of the gallery with as many.
void ArenaTopFrame(benchmark::State& state) {
  PlayedGame game("situation regular");
  game.Play({"open sabbath", "wait 対戦する", "pass 2"});
  double top = 0;
  // The benchmark runs one iteration, and `top` keeps its median for the ratio below.
  for (auto _ : state) state.SetIterationTime(top = game.MedianFrame());
  game.Play(
      {"scene CharacterGallery", "wait rows in cast_page", "tap wardrobe_tab", "wait rows in wardrobe_page", "pass 2"});
  // Above 1 when the arena's frame takes longer than the gallery's: 6 against 4 gives 1.5.
  state.counters["ratio"] = top / game.MedianFrame();
}

// What stays behind of rounds through all four screens.
void ArenaRounds(benchmark::State& state) {
  PlayedGame game("situation regular");
  game.Play({"open sabbath", "frames 20"});
  auto round = [&] {
    game.Play({"tap 対戦する", "tap バトル #1", "wait バトル開始", "key back", "wait リストを更新", "pass 2",
               "key back", "tap 防衛デッキ", "wait テストバトル", "pass 2", "key back", "wait 対戦する", "pass 2"});
  };
  // Rounds before the first count, so that what is loaded once and then kept does not pass for a
  // leftover.
  for (int i = 0; i < 3; i++) round();
  double before = game.HeapBytes();
  auto devices = [] {
    return static_cast<double>(engine::FindAll<engine::Camera>().size() + engine::FindAll<engine::Light>().size());
  };
  double devicesBefore = devices();
  for (auto _ : state) round();
  // A mean over the counted rounds: 5000 bytes more after 50 of them give 100. The cameras and
  // lights below are a total instead.
  state.counters["bytes_left_each"] = (game.HeapBytes() - before) / static_cast<double>(state.iterations());
  state.counters["more_cameras_and_lights"] = devices() - devicesBefore;
}

// Manual time, because MedianFrame does the measuring; the steps that lead to the screen stay out
// of it.
BENCHMARK(ArenaTopFrame)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(1);
BENCHMARK(ArenaRounds)->Unit(benchmark::kMillisecond)->Iterations(50);

}  // namespace
