/*
 * Measures the card list in three ways: the filter chain against the bare sort, scrolling with few
 * and with many cards, and the memory that selections leave behind. Each one builds a
 * CardListBench, which enters the card window with a given number of cards, and then works on the
 * grid and data found in the running scene. Frame times are medians, so a few slow frames do not
 * decide the result.
 */
#include "engine/app/Comparison.h"
#include "engine/object/Scene.h"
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
#include "tools/road/PlayedGame.h"

namespace {

// The card list of a player with that many cards, sorted by attack.
class CardListBench : public CardBench {
public:
  explicit CardListBench(int cardCount) : CardBench(cardCount) {
    // Stored before the window is entered, so the order is in place when the list opens.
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
      // Turns round before leaving the range: at 4 with a step of -8 the next place would be -4,
      // so the step becomes 8 and the list moves to 12.
      if (place < 0 || place > list.ScrollSize()) step = -step;
      // The time covers both the move and the drawn frame, since new rows may cost in either.
      times.push_back(engine::Seconds([&] {
        list.SetScrollPosition(list.ScrollPosition() + step);
        PlayedGame::DrawnFrame();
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
  // DoNotOptimize keeps the compiler from dropping the sort, whose result nobody uses.
  engine::Compare(
      state, [&] { grid.ApplyAllFilter(); },
      [&] { benchmark::DoNotOptimize(SortFilter::Sort(cards, SortFilter::CardSortKind::DescendingAtk)); });
}

double OneFigureFrameTime() {
  PlayedGame game("scene CharacterGallery");
  // The script waits for the rows of both pages before any frame is timed, so loading stays out of
  // the median.
  game.Play({"wait rows in cast_page", "tap portrait_tab", "wait rows in portrait_page", "pass 2"});
  std::vector<double> times(60);
  std::ranges::generate(times, PlayedGame::DrawnFrame);
  return engine::Median(times);
}

// Ratio: 1,000 cards to 20. "to_gallery": to the gallery's frame with one figure.
void CardListScrolling(benchmark::State& state) {
  for (auto _ : state) {
    // Each bench is a temporary that ends with its own initializer, so the one with 20 cards is
    // gone before the one with 1,000 is built.
    double few = CardListBench(20).ScrollingFrameTime(), many = CardListBench(1000).ScrollingFrameTime();
    state.SetIterationTime(many);
    // Times are in seconds and the counter in milliseconds: 0.004 becomes 4. A ratio near 1 means
    // that the number of cards hardly matters.
    state.counters["limit_ms"] = few * 1000;
    state.counters["ratio"] = many / few;
    state.counters["to_gallery"] = many / OneFigureFrameTime();
  }
}

// Bytes that stay behind of each selection, once every kind of card has been seen.
void CardSelection(benchmark::State& state) {
  CardListBench bench(1000);
  size_t next = 0;
  auto select = [&] {
    // Goes round the first 300 cards, so the list must hold at least that many. The first round
    // takes 0 to 299, and the first measured selection is card 0 again.
    bench.Data().SelectingUserCardId.Set(bench.Data().CardList.Value()->UserCardList.at(next++ % 300)->UserCardId);
    for (int frame = 0; frame < 6; frame++) engine::App::Step();
  };
  // One whole round before the first reading, so that what is loaded once per card does not count
  // as left behind.
  for (int i = 0; i < 300; i++) select();
  double before = bench.HeldBytes();
  for (auto _ : state) select();
  // Growth divided by selections: 3,000 bytes more after 300 of them give 10 each.
  state.counters["bytes_left_each"] = (bench.HeldBytes() - before) / static_cast<double>(state.iterations());
}

BENCHMARK(CardFilterChain)->Arg(20)->Arg(1000)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(100);
// One iteration is enough, as it already takes the median of 300 frames for each list.
BENCHMARK(CardListScrolling)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(1);
BENCHMARK(CardSelection)->Unit(benchmark::kMillisecond)->Iterations(300);

}  // namespace
