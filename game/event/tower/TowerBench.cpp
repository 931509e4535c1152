/*
 * Measures how long a frame takes while the tower list scrolls, for 25 and for 200 floors, and
 * compares the first with a frame of the gallery's stage. The tower event has to be open before
 * ScrollingTowerFrame runs, because the floors are copied from its TopResponse.
 */
#include <benchmark/benchmark.h>

#include "engine/app/Comparison.h"
#include "game/core/GenericUtility.h"
#include "game/event/tower/TowerEventData.h"
#include "game/event/tower/TowerEventQuestStageListScroller.h"
#include "game/net/records/Quests.h"
#include "game/puppet/model/base/PuppetBase.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"
#include "tools/road/PlayedGame.h"

namespace {

// The median frame while a tower of that many floors moves at a finger's pace.
double ScrollingTowerFrame(int floorCount) {
  std::vector<TowerFloor> floors;
  for (int number = 1; number <= floorCount; number++) {
    // One stage is copied for each floor, and deeply, so numbering one copy leaves the others
    // alone.
    floors.push_back(
        GenericUtility::DeepCopy(engine::FindFirst<TowerEventData>()->TopResponse.Value()->StageList.back()));
    floors.back().Edit().Stage.Edit().StageNumber = number;
  }
  auto tower = engine::FindFirst<TowerEventQuestStageListScroller>();
  tower->SetStageData(floors);
  // These frames go unmeasured, so that building the new rows stays out of the median.
  for (int i = 0; i < 20; i++) PlayedGame::DrawnFrame();
  std::vector<double> frames;
  // Positions 0 to 980 in steps of 20 give 50 samples.
  for (float position = 0; position < 1000; position += 20) {
    tower->Scroller->SetScrollPosition(position);
    frames.push_back(PlayedGame::DrawnFrame());
  }
  return engine::Median(frames);
}

// Limit: the gallery's stage without figures.
void TowerScrolls(benchmark::State& state) {
  PlayedGame game("situation regular");
  game.Play({"open towerEvent", "wait プロローグ"});
  double usual = 0, tall = 0;
  for (auto _ : state) {
    usual = ScrollingTowerFrame(25);
    tall = ScrollingTowerFrame(200);
    state.SetIterationTime(usual);
  }
  game.Play({"scene CharacterGallery", "wait rows in cast_page", "tap stage_tab", "wait rows in stage_page", "pass 2"});
  for (auto& figure : engine::FindAll<Corvane::Core3d::PuppetBase>()) figure->SceneObject()->SetActive(false);
  std::vector<double> stage;
  while (stage.size() < 50) stage.push_back(PlayedGame::DrawnFrame());
  state.counters["ratio"] = usual / engine::Median(stage);
  // Near 1 when eight times the floors cost no more per frame.
  state.counters["200_to_25"] = tall / usual;
}

BENCHMARK(TowerScrolls)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(1);

}  // namespace
