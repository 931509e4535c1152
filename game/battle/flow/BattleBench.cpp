#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/flow/session/BattleStateController.h"
#include "tools/road/PlayedGame.h"

namespace {

using StateName = BattleStateController::StateName;

// The whole game, with a player at home.
class BattleGround : public PlayedGame {
public:
  BattleGround() : PlayedGame("situation regular") {}

  // It goes on by itself from its first choice.
  engine::Ref<BattleStateController> Enter(const char* battle) {
    Play({battle, "until WaveStart"});
    auto states = engine::FindFirst<BattleStateController>();
    // As a player has seen the opening: what that has drawn first is no first use later on.
    while (!states->IsIn(StateName::SkillSelect)) DrawnFrame();
    for (int frame = 0; frame < 30; frame++) DrawnFrame();
    states->AutoMode.Set(true);
    return states;
  }
};

// Four against four in their first skills.
void BattleFrame(benchmark::State& state) {
  BattleGround ground;
  ground.Enter(R"(battle crowd {"Seed": 1, "HpTimes": 30})");
  ground.CompareWithBareFrames(state);
}

// Four against four with their HUDs. Ratio: to the gallery's stage with ten figures.
void SpellOnAll(benchmark::State& state) {
  BattleGround ground;
  std::vector<double> spell, gallery;
  for (auto _ : state) {
    auto states = ground.Enter(R"(battle crowd {"Seed": 1, "HpTimes": 30})");
    auto query = states->Query();
    while (spell.size() < 60) {
      bool isSpell = states->IsIn(StateName::SkillPlay) && query->GetTargetKind(query->GetCurrentAction()->SkillId) ==
                                                               Define::Battle::TargetKind::DamageTargetAll;
      isSpell ? spell.push_back(ground.DrawnFrame()) : engine::App::Step(1 / 30.f);
    }
    state.SetIterationTime(engine::Median(spell));
  }
  ground.Play(
      {"scene CharacterGallery", "wait rows in cast_page", "tap stage_tab", "wait rows in stage_page", "pass 2"});
  while (gallery.size() < 60) gallery.push_back(ground.DrawnFrame());
  state.counters["limit_ms"] = engine::Median(gallery) * 1000;
  state.counters["ratio"] = engine::Median(spell) / engine::Median(gallery);
}

// From the first choice to the victory. Ratio: to the median frame.
void LongestBattleFrame(benchmark::State& state) {
  BattleGround ground;
  std::vector<double> frames;
  for (auto _ : state) {
    auto states = ground.Enter(R"(battle waves {"Seed": 1, "CardLevel": 10})");
    while (!states->IsIn(StateName::Victory)) frames.push_back(ground.DrawnFrame());
    state.SetIterationTime(std::ranges::max(frames));
  }
  state.counters["median_ms"] = engine::Median(frames) * 1000;
  state.counters["ratio"] = std::ranges::max(frames) / engine::Median(frames);
}

void FiftyBattles(benchmark::State& state) {
  BattleGround ground;
  ground.MeasureGrowth(state, [&] { ground.Play({"frames 15", "battle quick", "fight"}); });
}

BENCHMARK(BattleFrame)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(150);
BENCHMARK(SpellOnAll)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(1);
BENCHMARK(LongestBattleFrame)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(1);
BENCHMARK(FiftyBattles)->Unit(benchmark::kSecond)->Iterations(1);

}  // namespace
