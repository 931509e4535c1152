/*
 * Measures the unit popup of the deck window in two ways: the time to set or clear its main card,
 * held against one sort of the card list, and the memory that repeated openings leave behind. Both
 * start from a fixture that enters the window and opens unit 1.
 */
#include "engine/app/Comparison.h"
#include "engine/object/Scene.h"
#include "engine/testing/Player.h"
#include "game/Start.h"
#include "game/card/CardBench.h"
#include "game/card/core/ICardListData.h"
#include "game/card/deck/DeckData.h"
#include "game/card/deck/DeckPopupScreen.h"
#include "game/card/deck/DeckWindow.h"
#include "game/card/deck/unit/DeckUnitEditPopup.h"
#include "game/card/filter/SortFilter.h"
#include "game/framework/Common.h"
#include "game/framework/window/TransitionCode.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/records/Cards.h"

namespace {

// The open popup of a unit, for a player with that many cards.
class UnitEditBench : public CardBench {
public:
  explicit UnitEditBench(int cardCount) : CardBench(cardCount) {
    Enter("deck", "デッキ戦力");
    Window().DeckPopupScreen()->OpenUnit(1);
    // Time passes so that the popup is open before the measuring starts.
    engine::Player().Pass(1);
  }

  static DeckWindow& Window() { return *engine::As<DeckWindow>(Common::Window().CurrentWindow()); }
};

// A card goes into the main slot or out of it. Limit: one sort of the cards.
void UnitSlotEdit(benchmark::State& state) {
  UnitEditBench bench(static_cast<int>(state.range()));
  const CardRecords& cards = bench.Window().CardListData()->CardList.Value()->UserCardList;
  bool isSet = false;
  // The flag flips before it is read, so the first run sets the card, the second clears the slot,
  // and so on. Each run is thereby a real change.
  engine::Compare(
      state,
      [&] { bench.Window().DeckData()->EditData.SetCard(1, (isSet = !isSet) ? cards.front() : CardRecord::New()); },
      [&] { benchmark::DoNotOptimize(SortFilter::Sort(cards, SortFilter::CardSortKind::DescendingAtk)); });
}

// Bytes that stay behind of each opening.
void UnitPopupOpening(benchmark::State& state) {
  UnitEditBench bench(1000);
  auto reopen = [&] {
    // Closing and opening each get their own time to finish, so that one round does not run into
    // the next.
    bench.Window().DeckPopupScreen()->DeckUnitEditPopup->Cancel();
    engine::Player().Pass(0.2f);
    bench.Window().DeckPopupScreen()->OpenUnit(1);
    engine::Player().Pass(0.2f);
  };
  // Ten rounds go first, so that what is made once and then kept does not count as left behind.
  for (int i = 0; i < 10; i++) reopen();
  double before = bench.HeldBytes();
  for (auto _ : state) reopen();
  // The growth is shared out over the rounds: 5000 more bytes after 100 rounds give 50 each.
  state.counters["bytes_left_each"] = (bench.HeldBytes() - before) / static_cast<double>(state.iterations());
}

// Two sizes of card list show whether the cost of an edit grows with the number of cards.
BENCHMARK(UnitSlotEdit)->Arg(20)->Arg(1000)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(100);
BENCHMARK(UnitPopupOpening)->Unit(benchmark::kMillisecond)->Iterations(100);

}  // namespace
