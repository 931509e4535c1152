/*
 * Measures the event's top screen and the opening of a large draw result inside a played game.
 * Each benchmark plays its way to the screen, then reports a ratio to something measured in the
 * same run, so that the speed of the machine matters less.
 */
#include <benchmark/benchmark.h>

#include "engine/app/Comparison.h"
#include "game/event/box/BoxGachaEventData.h"
#include "game/event/box/BoxGachaEventPopupScreen.h"
#include "game/event/box/draw/BoxGachaEventGachaResultPopup.h"
#include "game/net/records/Common.h"

#include "tools/road/PlayedGame.h"

namespace {

// Limit: the gallery with one figure.
void BoxGachaTop(benchmark::State& state) {
  PlayedGame game("situation regular");
  game.Play({"open boxGachaEvent/9_1", "wait ちょうちん横丁", "pass 2"});
  double top = 0;
  for (auto _ : state) state.SetIterationTime(top = game.MedianFrame());
  game.Play(
      {"scene CharacterGallery", "wait rows in cast_page", "tap portrait_tab", "wait rows in portrait_page", "pass 2"});
  state.counters["ratio"] = top / game.MedianFrame();
}

// From the answer to the first frame of the popup, for that many of the things in a drawn result.
double OpenResultOf(size_t count) {
  auto data = engine::FindFirst<BoxGachaEventData>();
  auto popup = engine::FindFirst<BoxGachaEventPopupScreen>()->BoxGachaEventGachaResultPopup;
  CorvaneServer::BoxGachaEventExecuteGachaResponse result = *data->ExecuteGachaResponse.Value();
  // Cut to ten first, so that both sizes repeat the same ten things: the 11th copies the first,
  // the 25th the fifth.
  result.ResultList.resize(10);
  while (result.ResultList.size() < count)
    result.ResultList.push_back(result.ResultList[result.ResultList.size() % 10]);
  // Written once, outside the timing; reading it back is part of what is timed.
  const std::string answer = engine::Json::Write(result);
  std::vector<double> times;
  while (times.size() < 15) {
    // Hidden before the clock starts, so that every round opens the popup anew.
    popup->ForceHide();
    double filling = engine::Seconds([&] {
      data->ExecuteGachaResponse.Set(engine::Rec<decltype(result)>::New(engine::Json::Read<decltype(result)>(answer)));
      popup->Show();
    });
    times.push_back(filling + PlayedGame::DrawnFrame());
  }
  // The median of 15 rounds, so a single slow one hardly counts.
  return engine::Median(times);
}

// Limit: ten draws.
void WholeBoxOpens(benchmark::State& state) {
  PlayedGame game("situation regular");
  game.Play({"open boxGachaEvent/9_1/itemGacha", "tap 10回", "wait アイテムガチャ結果", "pass 4"});
  for (auto _ : state) {
    double ten = OpenResultOf(10), box = OpenResultOf(500);
    state.SetIterationTime(box);
    state.counters["ratio"] = box / ten;
  }
}

// Manual time reports what SetIterationTime was given, without the scripted way to the screen.
BENCHMARK(BoxGachaTop)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(1);
BENCHMARK(WholeBoxOpens)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(1);

}  // namespace
