#include "engine/object/Scene.h"
#include "game/quest/QuestSelectData.h"
#include "game/quest/lists/QuestStageListScroller.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"
#include "game/widgets/list/ListBench.h"
#include "tools/road/PlayedGame.h"

namespace {

// The main story's screen, drawn, with chapters of any length.
class StageListBench : public PlayedGame {
public:
  using StageList = engine::Rec<CorvaneServer::QuestSelectorGetStageListResponse>;

  StageListBench() : PlayedGame("situation regular") { Play({"open quest/1/1", "wait ドロップ一覧", "pass 2"}); }

  static StageList Chapter(size_t stageCount) {
    StageList list = engine::DeepCopy(Stored().Value());
    auto& stages = list.Edit().StageList;
    for (size_t i = 0; stages.size() < stageCount; i++) stages.push_back(engine::DeepCopy(stages[i]));
    return list;
  }

  // From the answer, as the controller takes it, to the picture.
  static void Open(const StageList& list) {
    Stored().SetForced(list);
    ListBench::Draw();
  }

  // The time of a frame while the list moves to and fro.
  static double Scroll(const StageList& list) {
    Open(list);
    return ListBench::Scroll(*engine::FindFirst<QuestStageListScroller>()->Scroller);
  }

private:
  static QuestSelectData::Answer<CorvaneServer::QuestSelectorGetStageListResponse>& Stored() {
    return engine::FindFirst<QuestSelectData>()->QuestSelectorGetStageListResponse;
  }
};

// Both ratios: 500 stages to 10.
void StageListOpening(benchmark::State& state) {
  StageListBench bench;
  auto many = bench.Chapter(500), few = bench.Chapter(10);
  engine::Compare(
      state, [&] { bench.Open(many); }, [&] { bench.Open(few); });
}

void StageListScrolling(benchmark::State& state) {
  StageListBench bench;
  auto many = bench.Chapter(500), few = bench.Chapter(10);
  for (auto _ : state) {
    double limit = bench.Scroll(few);
    ListBench::Report(state, bench.Scroll(many), limit);
  }
}

BENCHMARK(StageListOpening)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(30);
BENCHMARK(StageListScrolling)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(1);

}  // namespace
