/*
 * Times the rune grid's full filter pass against the bare sort of the same runes, once with 20 and
 * once with 1000. The difference is what the grid adds on top of sorting.
 */
#include "engine/app/Comparison.h"
#include "game/card/CardBench.h"
#include "game/data/PlayerPrefsManager.h"
#include "game/rune/IRuneListData.h"
#include "game/rune/RuneUtility.h"
#include "game/rune/filter/RuneSortFilter.h"
#include "game/rune/grid/RuneGridScroller.h"

namespace {

// The exchange of a player with that many runes, sorted by main effect.
class RuneGridBench : public CardBench {
public:
  static constexpr auto Order = RuneSortFilter::RuneSortKind::MainEffectParameter;

  // The rune count and the stored order have to be set before Enter, so that the window opens with
  // both.
  explicit RuneGridBench(int runeCount) : CardBench(4) {
    _server->Control(R"({"RuneCount":)" + std::to_string(runeCount) + "}");
    Common::PlayerPrefs().SetSortRuneExchange(static_cast<int>(Order));
    Enter("runeExchange", "分解する法珠");
  }
};

// Limit: the sort alone.
void RuneFilterChain(benchmark::State& state) {
  RuneGridBench bench(static_cast<int>(state.range()));
  RuneGridScroller& grid = *engine::FindFirst<RuneGridScroller>();
  const RuneRecords& runes = RuneUtility::ListData(grid.RootWindow)->RuneList.Value()->UserRuneList;
  // Both sides use the same runes and the same order, or the sort would be no lower bound for the
  // grid.
  engine::Compare(
      state, [&] { grid.ApplyAllFilter(); },
      [&] { benchmark::DoNotOptimize(RuneSortFilter::Sort(runes, RuneGridBench::Order)); });
}

BENCHMARK(RuneFilterChain)->Arg(20)->Arg(1000)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(100);

}  // namespace
