/*
 * Measures the raid screens by playing scripts in a whole game: the cost of a frame, what repeated
 * visits leave behind, and how the ranking page grows with the number of teams. Results are mostly
 * ratios or differences between two states of the same run, so each base has to be measured before
 * the game is moved on.
 */
#include <benchmark/benchmark.h>

#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "game/framework/Common.h"
#include "game/framework/window/MainCanvas.h"
#include "game/puppet/model/base/PuppetBase.h"
#include "game/raid/TeamRaidController.h"
#include "tools/road/PlayedGame.h"

namespace {

// Limits: the sky alone, and the gallery with one figure.
void RaidFrames(benchmark::State& state) {
  PlayedGame game("situation captain");
  game.Play({R"(server {"Raid": {"Defeats": 9, "BossHp": 1}, "RaidHit": 9})", "open teamRaid", "pass 1.5"});
  // Lives outside the loop because the ratio to the sky is taken after the iteration has ended.
  double show = 0;
  for (auto _ : state) state.SetIterationTime(show = game.MedianFrame(180));
  game.Play({"tap OK", "pass 1"});
  engine::Ref<engine::SceneObject> canvas = Common::MainCanvas().SceneObject();
  // With the canvas off, the divisor holds only what is drawn without it. It has to be on again
  // before the script goes on tapping.
  canvas->SetActive(false);
  state.counters["lap_to_sky"] = show / game.MedianFrame(50);
  canvas->SetActive(true);

  game.Play({"tap boss_1", "wait 残りHP", "pass 2"});
  const double detail = game.MedianFrame(50);
  game.Play({"scene CharacterGallery", "wait rows in cast_page", "tap stage_tab", "wait rows in stage_page", "pass 2"});
  auto figures = engine::FindAll<Corvane::Core3d::PuppetBase>();
  // Starts at 1, so the first figure stays and a gallery with one or none needs no change.
  for (size_t i = 1; i < figures.size(); i++) figures[i]->SceneObject()->SetActive(false);
  state.counters["detail_to_gallery"] = detail / game.MedianFrame(50);
  state.SetLabel("goals: lap 1.5, detail 1.2");
}
BENCHMARK(RaidFrames)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(1);

// What 50 rounds of top, boss and deck leave behind.
void RaidRounds(benchmark::State& state) {
  PlayedGame game("situation captain");
  game.Play({"frames 10", "open teamRaid"});
  auto play = [&](int rounds) {
    while (rounds-- > 0) {
      game.Play({"tap boss_3", "tap 模擬戦", "wait 模擬戦を始める", "pass 1", "key back", "wait 残りHP", "pass 1",
                 "key back", "wait boss_3"});
    }
    // The order has to match the names in the loop below, which are paired with these values by
    // index.
    return std::array<double, 4>{game.HeapBytes() / 1024, static_cast<double>(engine::FindAll<engine::Camera>().size()),
                                 static_cast<double>(engine::FindAll<engine::Light>().size()),
                                 static_cast<double>(engine::FindAll<engine::Component>().size())};
  };
  // What the first 15 rounds create once is in both measurements and drops out of the difference.
  const auto before = play(15);
  for (auto _ : state) {
    const auto after = play(50);
    for (int i = 0; const char* name : {"more_kB", "more_cameras", "more_lights", "more_components"}) {
      state.counters[name] = after[i] - before[i];
      i++;
    }
  }
}
// The base is taken once, so a second iteration would report the growth of 100 rounds instead of
// 50.
BENCHMARK(RaidRounds)->Unit(benchmark::kMillisecond)->Iterations(1);

// From the question to the merged page, in a world of 50 players and in one of 1,000.
void RaidRankingPage(benchmark::State& state) {
  PlayedGame game("situation regular");
  game.Play({R"(server {"RaidTeams": 20})", "open teamRaid", "wait boss_1", "pass 1"});
  auto page = [] {
    std::vector<double> times;
    while (times.size() < 30) {
      times.push_back(engine::Seconds([] {
        // Asking for the first page each time replaces the stored list, so all 30 samples merge
        // into an empty one.
        engine::FindFirst<TeamRaidController>()->GetTopTeamRanking(true);
        for (int frame = 0; frame < 3; frame++) engine::App::Step(1 / 60.f);
      }));
    }
    return engine::Median(times);
  };
  const double few = page();
  game.Play({R"(server {"RaidTeams": 940})"});
  for (auto _ : state) {
    const double many = page();
    state.SetIterationTime(many);
    state.counters["1000_to_50"] = many / few;
  }
}
BENCHMARK(RaidRankingPage)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(1);

}  // namespace
