/*
 * Measures the shop in a played game: how long it takes to open, what scrolling a long list costs,
 * and what memory and requests remain after visits. OpenShop and LeaveShop step the app until the
 * goods have come or the popups have gone, so that each visit starts from a closed shop. Opening
 * and scrolling are measured beside a simpler case, and the counters give the difference or the
 * ratio.
 */
#include <malloc.h>

#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/records/Response.h"
#include "game/net/records/Shops.h"
#include "game/shop/ShopApi.h"
#include "game/shop/ShopData.h"
#include "game/shop/ShopWindow.h"
#include "game/shop/goods/ShopGoodsGridScroller.h"
#include "game/shop/goods/ShopGoodsRowCell.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"
#include "tools/road/PlayedGame.h"

namespace {

// Gives 0 if the condition holds already. It has no limit of its own, so the condition must come
// true through the steps alone.
int FramesUntil(const std::function<bool()>& isDone) {
  int frames = 0;
  for (; !isDone(); frames++) engine::App::Step();
  return frames;
}

// A row cell left over from an earlier shop would end the wait at once, hence LeaveShop between
// two visits.
int OpenShop(const std::string& code) {
  Common::Window().Transit(TransitionCode(code));
  return FramesUntil([] { return engine::FindFirst<ShopGoodsRowCell>() != nullptr; });
}

void LeaveShop() {
  Common::PopUp().HideAll();
  FramesUntil([] { return !Common::PopUp().IsOpen(); });
  engine::App::Step();
}

// From the code to the popup with goods. Limit: the bare request.
void ShopOpening(benchmark::State& state) {
  PlayedGame game("situation veteran");
  std::vector<double> times, limits;
  int frames = 0, bareFrames = 0;
  for (auto _ : state) {
    bool isAnswered = false;
    limits.push_back(engine::Seconds([&] {
      // Asks for the same shop as the transition code below, kind 3 and id 3_1, so that the
      // difference is what the game adds to the request.
      ShopApi().GetShopGoodsList({3, "3_1"}).Finally(engine::App::Owner(), [&] { isAnswered = true; });
      bareFrames = FramesUntil([&] { return isAnswered; });
    }));
    times.push_back(engine::Seconds([&] { frames = OpenShop("shop/3/3_1"); }));
    state.SetIterationTime(times.back());
    LeaveShop();
  }
  // A median of 15 rounds hardly shows the first opening, so that one gets a counter of its own.
  state.counters["first_ms"] = times.front() * 1000;
  state.counters["beyond_request_ms"] = (engine::Median(times) - engine::Median(limits)) * 1000;
  // Counted in the last round only, unlike the medians above.
  state.counters["frames_beyond_request"] = frames - bareFrames;
}

// 300 goods against 12, moving to and fro by the same distances.
void ShopScrolling(benchmark::State& state) {
  PlayedGame game("situation veteran");
  OpenShop("shop/9/9_1");
  game.Play({"pass 1"});
  // Setting this list changes the goods on the screen without asking the server.
  engine::Rx<ShopGoodsList>& shown = engine::FindFirst<ShopWindow>()->ShopData().FloatShopGoodsListResponse;
  const std::vector<ShopGoods> twelve = shown.Value()->ShopGoodsList;
  engine::Ref<CorvaneEnhancedScroller> list = engine::FindFirst<ShopGoodsGridScroller>()->Scroller;
  std::vector<double> times, limits;
  for (auto _ : state) {
    for (size_t count : {12, 300}) {
      ShopGoodsList goods = ShopGoodsList::New();
      // The goods repeat: with twelve of them, index 12 takes number 0 again.
      for (size_t i = 0; i < count; i++) goods.Edit().ShopGoodsList.push_back(twelve[i % twelve.size()]);
      shown.SetForced(goods);
      // Draws the new list once without counting it, so that filling the cells is not taken for
      // scrolling.
      PlayedGame::DrawnFrame();
      // Eight moves of 55 each, ending at 0, where the next list starts.
      for (float position : {55, 110, 165, 220, 165, 110, 55, 0}) {
        list->SetScrollPosition(position);
        (count == twelve.size() ? limits : times).push_back(PlayedGame::DrawnFrame());
      }
    }
    // Just the last frame of the long list; the result that matters is the ratio.
    state.SetIterationTime(times.back());
  }
  state.counters["ratio"] = engine::Median(times) / engine::Median(limits);
}

// What stays behind of each opening over home, and what the shop asks in a minute once it is closed.
void ShopRounds(benchmark::State& state) {
  PlayedGame game("situation veteran");
  const std::vector<std::string> codes{"shop/1/1_1", "shop/2/2_1", "shop/5/5_1", "shop/6/6_1", "shop/8/8_1"};
  size_t round = 0;
  auto visit = [&] {
    // The count runs on from the warm-up into the measured visits, so the five shops keep taking
    // turns, 40 times each in 200 visits.
    OpenShop(codes[round++ % codes.size()]);
    game.Play({"pass 0.2"});
    LeaveShop();
  };
  while (round < 200) visit();  // until the caches are full and the graphics driver has taken its last block
  double before = game.HeapBytes();
  for (auto _ : state) visit();
  state.counters["bytes_left"] = (game.HeapBytes() - before) / static_cast<double>(state.iterations());
  int answers = 0;
  auto counting = Common::Data().Response.Changes().Subscribe(engine::App::Owner(), [&](const auto& answer) {
    // An answer that has both parts still adds only 1.
    answers += answer->ShopGetShopGoodsListResponse.Has() || answer->ShopFirstScreenResponse.Has();
  });
  game.Play({"frames 10", "pass 60"});
  counting.Dispose();
  state.counters["requests_while_closed"] = answers;
}

// With manual time the bare request and the closing stay out of the reported time.
BENCHMARK(ShopOpening)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(15);
BENCHMARK(ShopScrolling)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(4);
BENCHMARK(ShopRounds)->Unit(benchmark::kMillisecond)->Iterations(200);

}  // namespace
