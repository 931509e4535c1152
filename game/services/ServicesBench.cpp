/*
 * Measures how long the game's windows take to open and its lists to scroll, with a veteran's data
 * and no drawing. Each benchmark starts its own game, runs frames by hand and reports its own
 * times to the benchmark library. Next to the absolute time stands a ratio to a cheaper reference
 * measured in the same run, which depends less on the speed of the machine. The references are a
 * short list, a plain popup or a resting frame.
 */
#include "engine/app/Comparison.h"
#include "engine/files/TestFolder.h"
#include "engine/testing/Player.h"
#include "engine/testing/Road.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/records/Common.h"
#include "game/services/gift/GiftData.h"
#include "game/services/gift/GiftScroller.h"
#include "game/services/gift/GiftWindow.h"
#include "game/services/inventory/InventoryScroller.h"
#include "game/services/item/ItemWindow.h"
#include "game/services/news/InformationController.h"
#include "game/services/news/InformationWindow.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"
#include "tools/road/PlayedGame.h"
#include "tools/road/RoadWorld.h"

namespace {

// A veteran at home. Nothing is drawn, so the times are those of the game's own work and of the server.
class VeteranAtHome {
public:
  VeteranAtHome() {
    // The world must exist before the player's step is played in it.
    _world.emplace(StartOptions{.IsHeadless = true, .Data = _folder.Path});
    engine::PlayStep(Player, "situation veteran");
  }
  ~VeteranAtHome() {
    // The app shuts down while the world still exists. The folder is declared before the world and
    // so outlives it.
    engine::App::Shutdown();
    _world.reset();
  }

  engine::Player Player;

private:
  const engine::TestFolder _folder;
  std::optional<RoadWorld> _world;
};

// The openers share one signature without parameters, so that they can be handed to the benchmarks
// as plain function pointers.
void OpenGifts() { Common::MainCanvas().GiftWindow()->Show(); }
void OpenMissions() { Common::Window().Transit(TransitionCode("mission")); }
void OpenInventory() { Common::Window().Transit(TransitionCode("inventory")); }
void OpenNews() { Common::Window().Transit(TransitionCode("information")); }
void OpenHelp() { Common::Window().Transit(TransitionCode("help")); }
void OpenLottery() { Common::Window().Transit(TransitionCode("lottery/1/1")); }
void OpenStamina() { Common::MainCanvas().ItemWindow()->SetStaminaKind(ItemData::StaminaKind::Quest); }
void OpenPlainPopUp() { Common::PopUp().Info("こんばんは").Show(); }

// Until a popup stands with all that its calls have brought.
void OpenFully(void (*open)()) {
  // A fixed number of frames rather than a wait for a condition, so that every opening is timed
  // over the same amount of stepping.
  constexpr int frames = 12;
  open();
  for (int i = 0; i < frames; i++) engine::App::Step();
}

void CloseAllPopUps(engine::Player& player) {
  // Hiding alone is not the end of it: the game runs on for 0.3 seconds before the next
  // measurement starts.
  Common::PopUp().HideAll();
  player.Pass(0.3f);
}

// A second of scrolling at its end, as far as the shorter list reaches.
double ScrollTime(CorvaneEnhancedScroller& list) {
  constexpr int frames = 60;
  constexpr float stride = 1.5f;
  return engine::Seconds([&] {
    for (int i = 0; i < frames; i++) {
      // Starts at the end and moves back by 1.5 each frame, so the last position is 59 * 1.5 =
      // 88.5 before the end. Long and short lists thus make the same movement, and only their
      // length differs.
      list.SetScrollPosition(list.ScrollSize() - stride * static_cast<float>(i));
      engine::App::Step();
    }
  });
}

// Ratio: to the same list with 20 entries.
template <class Fill>
void CompareScrolling(benchmark::State& state, CorvaneEnhancedScroller& list, int count, Fill fill) {
  std::vector<double> many, few;
  // Filling stays outside the measured time. Both lengths take turns within one iteration, so a
  // slow phase of the machine touches both. Only the long list counts as the iteration's time.
  for (auto _ : state) {
    fill(20);
    few.push_back(ScrollTime(list));
    fill(count);
    many.push_back(ScrollTime(list));
    state.SetIterationTime(many.back());
  }
  // Medians keep a single slow run from moving the ratio. A value near 1 means that scrolling
  // costs the same at either length.
  state.counters["ratio"] = engine::Median(many) / engine::Median(few);
}

void GiftScrolling(benchmark::State& state) {
  VeteranAtHome home;
  OpenFully(OpenGifts);
  auto& gifts = Common::MainCanvas().GiftWindow()->GiftData()->Of(CorvaneServer::GiftCategoryKind::Item).Gifts;
  // A real gift from the server's answer serves as the pattern for all entries, so the list must
  // hold at least one.
  auto gift = gifts.Value()->List.at(0);
  CompareScrolling(state, *engine::FindFirst<GiftScroller>()->Scroller, 2000, [&](int count) {
    // Replaces the whole answer in the window's data rather than filling the scroller directly, so
    // the update takes the path through that data.
    gifts.Set(engine::Rec<CorvaneServer::GiftGetListResponse>::New({.List = std::vector(count, gift)}));
  });
}

void InventoryScrolling(benchmark::State& state) {
  VeteranAtHome home;
  OpenFully(OpenInventory);
  // The window must be open by now, as the scroller is looked up among the existing objects.
  auto grid = engine::FindFirst<InventoryScroller>();
  auto item =
      engine::Rec<CorvaneServer::CommonItemResponse>::New({"item_102", "1", 5, "ui--mouko--item_102--1", "ベル"});
  // The same item fills all places, so the entries differ in number but not in content: 1000
  // against 20.
  CompareScrolling(state, *grid->Scroller, 1000, [&](int count) { grid->SetData(std::vector(count, item)); });
}

// Ratio: to a plain popup. Bytes: what stays behind of each opening.
void Opening(benchmark::State& state, void (*open)()) {
  VeteranAtHome home;
  std::vector<double> times, limits;
  times.reserve(state.max_iterations);
  limits.reserve(state.max_iterations);
  // One round opens the plain popup and then the measured window, and closes after each, so
  // neither opens on top of the other. The closing is not timed.
  auto round = [&] {
    limits.push_back(engine::Seconds([] { OpenFully(OpenPlainPopUp); }));
    CloseAllPopUps(home.Player);
    times.push_back(engine::Seconds([=] { OpenFully(open); }));
    CloseAllPopUps(home.Player);
  };
  for (int warmUp = 0; warmUp < 600; warmUp++) round();  // until the log and the pools are full
  // Taken after the warm-up, so that one-time growth isn't counted as left behind.
  double before = PlayedGame::HeapBytes();
  for (auto _ : state) {
    round();
    state.SetIterationTime(times.back());
  }
  double grown = PlayedGame::HeapBytes() - before;
  // Averaged over the measured rounds: 20000 bytes more after 200 rounds give 100. A round holds
  // both openings, so the plain popup's share is in it.
  state.counters["bytes_left"] = grown / static_cast<double>(state.iterations());
  state.counters["ratio"] = engine::Median(times) / engine::Median(limits);
}

// The longest frame from the choice of the long article until it stands with its pictures. Ratio: to a frame at rest.
void LongArticle(benchmark::State& state) {
  constexpr int longArticle = 7, shortArticle = 3, frames = 12;
  VeteranAtHome home;
  OpenFully(OpenNews);
  auto controller = Common::MainCanvas().InformationWindow()->GetController<InformationController>();
  auto frame = [] { return engine::Seconds([] { engine::App::Step(); }); };
  std::vector<double> longest, resting;
  for (auto _ : state) {
    // Going back to the short article makes the next choice of the long one a real change in every
    // iteration.
    controller->GetInformationDescriptionById(shortArticle);
    home.Player.Pass(0.5f);
    // Taken after half a second of rest and before the long article is asked for, so none of its
    // work falls into the reference.
    resting.push_back(frame());
    controller->GetInformationDescriptionById(longArticle);
    longest.push_back(0);
    // Keeps the slowest of the 12 frames, not their sum, because one long frame is what a player
    // notices. Frames of 2, 9 and 3 ms count as 9.
    for (int i = 0; i < frames; i++) longest.back() = std::max(longest.back(), frame());
    state.SetIterationTime(longest.back());
  }
  state.counters["ratio"] = engine::Median(longest) / engine::Median(resting);
}

// Manual time makes the library use the values from SetIterationTime, so preparation inside the
// loop isn't counted.
BENCHMARK(LongArticle)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(15);
BENCHMARK(GiftScrolling)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(15);
BENCHMARK(InventoryScrolling)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(15);
// Openings get 200 iterations, as the bytes left per round are an average that steadies with their
// number.
BENCHMARK_CAPTURE(Opening, Gifts, OpenGifts)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(200);
BENCHMARK_CAPTURE(Opening, Missions, OpenMissions)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(200);
BENCHMARK_CAPTURE(Opening, Inventory, OpenInventory)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(200);
BENCHMARK_CAPTURE(Opening, News, OpenNews)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(200);
BENCHMARK_CAPTURE(Opening, Help, OpenHelp)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(200);
BENCHMARK_CAPTURE(Opening, Lottery, OpenLottery)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(200);
BENCHMARK_CAPTURE(Opening, Stamina, OpenStamina)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(200);

}  // namespace
