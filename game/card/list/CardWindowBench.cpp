#include <epoxy/gl.h>
#include <malloc.h>

#include "engine/app/Comparison.h"
#include "engine/object/Scene.h"
#include "engine/render/Scenery.h"
#include "engine/testing/Player.h"
#include "game/Start.h"
#include "game/card/CardBench.h"
#include "game/card/core/CardController.h"
#include "game/card/core/CardHost.h"
#include "game/card/core/ICardListData.h"
#include "game/card/filter/SortFilter.h"
#include "game/card/grid/CardThumbnailGridScroller.h"
#include "game/data/PlayerPrefsManager.h"
#include "game/framework/Common.h"
#include "game/framework/window/TransitionCode.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/records/Cards.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

namespace {

// The card list of a player with that many cards, sorted by attack.
class CardListBench : public CardBench {
public:
  explicit CardListBench(int cardCount) : CardBench(cardCount) {
    Common::PlayerPrefs().SetSortCardList(static_cast<int>(SortFilter::CardSortKind::DescendingAtk));
    Enter("card", "レベルアップ");
  }

  static CardThumbnailGridScroller& Grid() { return *engine::FindFirst<CardThumbnailGridScroller>(); }
  static ICardListData& Data() { return *CardHost::ListData(Grid().RootWindow); }

  // Drawn, while the list moves to and fro by 8 units a frame.
  static double ScrollingFrameTime() {
    CorvaneEnhancedScroller& list = *Grid().Scroller;
    std::vector<double> times;
    float step = 8;
    for (int frame = 0; frame < 300; frame++) {
      float place = list.ScrollPosition() + step;
      if (place < 0 || place > list.ScrollSize()) step = -step;
      times.push_back(engine::Seconds([&] {
        list.SetScrollPosition(list.ScrollPosition() + step);
        engine::App::Step();
        engine::detail::DrawFrame();
        glFinish();
      }));
    }
    return engine::Median(times);
  }
};

// Limit: the sort alone.
void CardFilterChain(benchmark::State& state) {
  CardListBench bench(static_cast<int>(state.range()));
  auto& grid = bench.Grid();
  const CardRecords& cards = bench.Data().CardList.Value()->UserCardList;
  engine::Compare(
      state, [&] { grid.ApplyAllFilter(); },
      [&] { benchmark::DoNotOptimize(SortFilter::Sort(cards, SortFilter::CardSortKind::DescendingAtk)); });
}

// Ratio: 1,000 cards to 20.
void CardListScrolling(benchmark::State& state) {
  for (auto _ : state) {
    double few = CardListBench(20).ScrollingFrameTime(), many = CardListBench(1000).ScrollingFrameTime();
    state.SetIterationTime(many);
    state.counters["limit_ms"] = few * 1000;
    state.counters["ratio"] = many / few;
  }
}

// Bytes that stay behind of each selection, once every kind of card has been seen.
void CardSelection(benchmark::State& state) {
  CardListBench bench(1000);
  size_t next = 0;
  auto select = [&] {
    bench.Data().SelectingUserCardId.Set(bench.Data().CardList.Value()->UserCardList.at(next++ % 300)->UserCardId);
    for (int frame = 0; frame < 6; frame++) engine::App::Step();
  };
  auto bytes = [] { return static_cast<double>(mallinfo2().uordblks + mallinfo2().hblkhd); };
  for (int i = 0; i < 300; i++) select();
  double before = bytes();
  for (auto _ : state) select();
  state.counters["bytes_left_each"] = (bytes() - before) / static_cast<double>(state.iterations());
}

BENCHMARK(CardFilterChain)->Arg(20)->Arg(1000)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(100);
BENCHMARK(CardListScrolling)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(1);
BENCHMARK(CardSelection)->Unit(benchmark::kMillisecond)->Iterations(300);

}  // namespace
