/*
 * Measures how long it takes to get into a battle, and how repeated auto quest rounds grow.
 * FightingAgain times the first entry from the start screen and then sets the later entries from
 * the result against it, so its ratios don't depend on the speed of the machine alone.
 */
#include "game/battle/flow/session/BattleWindow.h"
#include "game/battle/result/frame/ResultWindow.h"
#include "game/framework/Common.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "tools/road/PlayedGame.h"

namespace {

// From a tap until the battle stands uncovered.
struct WayIntoBattle {
  double Seconds = 0;
  double Work = 0;  // without the drawing, most of which is of covers and tips

  WayIntoBattle(PlayedGame& game, const char* tap) {
    Seconds = engine::Seconds([&] {
      game.Play({tap});
      // The result window has to be gone as well, since on a second fight a battle window alone
      // doesn't prove that the new battle has begun.
      while (!engine::FindFirst<BattleWindow>() || engine::FindFirst<ResultWindow>() ||
             Common::SceneTransition().IsChanging()) {
        Work += engine::Seconds([] { engine::App::Step(1 / 30.f); });
        engine::detail::DrawFrame();
        // Waits until the frame is really drawn, so that its cost falls into this turn of the
        // loop.
        glFinish();
      }
    });
  }
};

// Ratios: to the first entry, from the start screen.
void FightingAgain(benchmark::State& state) {
  PlayedGame game("situation regular");
  game.Play({"open quest/1/1/1_1_2", "wait 出発する", "pass 2"});
  game.DrawnFrame();
  const WayIntoBattle first(game, "tap 出発する");
  std::vector<double> times, works;
  for (auto _ : state) {
    game.Play({"fight", "read until もう一度", "pass 1"});
    game.DrawnFrame();
    const WayIntoBattle again(game, "tap もう一度");
    // Just the way in is reported; the fight and the reading before it stay out.
    state.SetIterationTime(times.emplace_back(again.Seconds));
    works.push_back(again.Work);
  }
  state.counters["limit_ms"] = first.Seconds * 1000;
  state.counters["ratio"] = engine::Median(times) / first.Seconds;
  state.counters["work_ratio"] = engine::Median(works) / first.Work;
}

void AutoQuestRounds(benchmark::State& state) {
  PlayedGame game("situation regular");
  game.Play({"frames 15", "stage 1_1_2", "until SkillSelect", "tap AutoQuestButton"});
  game.MeasureGrowth(state, [&] {
    while (engine::FindFirst<ResultWindow>()) game.Play({"pass 0.2"});
    // The stamina is filled up before each round, as it would otherwise limit how many can follow.
    game.Play({R"(server {"QuestStamina": 20})", "fight"});
  });
}

BENCHMARK(FightingAgain)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(3);
BENCHMARK(AutoQuestRounds)->Unit(benchmark::kSecond)->Iterations(1);

}  // namespace
