/*
 * Measures what the episode player costs: the time of a frame against the home screen, how loading
 * grows with the script's length, how many frames a skip takes, and how much memory stays after
 * many episodes. Each benchmark starts its own PlayedGame, brings it to a known point by commands,
 * and reports its findings as counters. Most of them are ratios or differences, which depend less
 * on the machine than bare times do.
 */
#include <malloc.h>

#include "engine/files/Resources.h"
#include "game/episode/EpisodeEngine.h"
#include "tools/road/PlayedGame.h"

namespace {

using Episode = Corvane::EpisodeEngine::EpisodeEngine;

// Gives the same message command count times, or an empty text for zero. The sum in braces gives
// each line an expression to evaluate as well.
std::string Lines(int count) {
  std::string script;
  while (count-- > 0) script += "[message Name=いろは Color=#ffe58a Text=星が{1 + 2}つ見えるね。]\n";
  return script;
}

// Three actors, a background and a line. Ratio: to home.
void EpisodeFrame(benchmark::State& state) {
  PlayedGame game("situation settled");
  game.Play({"episode episode--tour--camera", "wait 昼下がり"});
  std::vector<double> line, home, tour;
  for (auto _ : state) {
    while (line.size() < 40) line.push_back(game.DrawnFrame());
    // The reported time is the median of 40 drawn frames, handed over by hand, so starting the
    // game is not counted. A single slow frame hardly moves a median.
    state.SetIterationTime(engine::Median(line));
  }
  auto episode = engine::FindFirst<Episode>();
  // Auto mode carries the episode to its end without a player. The loop below also tests the
  // reference, as the episode may be gone before it is seen to stop.
  episode->OnToggleAuto(true);
  while (episode && episode->IsPlaying) tour.push_back(game.DrawnFrame());
  game.Play({"wait home_window"});
  while (home.size() < 40) home.push_back(game.DrawnFrame());
  state.counters["home_ms"] = engine::Median(home) * 1000;
  state.counters["ratio"] = engine::Median(line) / engine::Median(home);
  // Here the worst frame matters, not the typical one, so the maximum of the whole tour is taken.
  state.counters["longest_ms"] = std::ranges::max(tour) * 1000;
}

// Ratio: a line among 10,000 to one among 100. Then the frames of a skip over 1,000.
void LongScript(benchmark::State& state) {
  PlayedGame game("situation settled");
  game.Play({"episode episode--tour--still", "pass 3"});
  // Gives the player and the seconds for each line. Only LoadScript is timed, not the cloning or
  // the making of the text.
  auto load = [](int count) {
    auto episode = engine::Clone(engine::Resources::Load<Episode>("Prefab/episode/episode_engine"));
    std::string script = Lines(count) + "[skipstop]終わり";
    return std::pair(episode, engine::Seconds([&] { episode->LoadScript(script); }) / count);
  };
  // The result is dropped: this load takes the costs that only a first one has, which would
  // otherwise fall on one side of the ratio.
  load(100);
  // As both sides are per line, a ratio near 1 means that loading grows in step with the length;
  // at 100 times the lines, quadratic growth would come near 100.
  for (auto _ : state) state.counters["ratio"] = load(10000).second / load(100).second;
  auto episode = load(1000).first;
  episode->Play();
  episode->GoSkipIndex();
  int frames = 0;
  // Steps the app by hand at a sixtieth of a second, so the count does not depend on the machine's
  // speed.
  for (; episode->IsSkip; frames++) engine::App::Step(1 / 60.f);
  state.counters["skip_frames"] = frames;
}

// What has grown between the fifth episode and the fiftieth.
void FiftyEpisodes(benchmark::State& state) {
  PlayedGame game("situation settled");
  // Plays and skips count episodes, and reads the heap only once home is back, so that each
  // reading is taken in the same place.
  auto read = [&](int count) {
    while (count-- > 0) {
      game.Play({"episode episode--tour--creatures", "wait 森のみんな"});
      engine::FindFirst<Episode>()->ForceSkip();
      game.Play({"wait home_window"});
    }
    return game.HeapBytes();
  };
  double heap = read(5);
  // 45 more after the first five make fifty. What the first five load and keep is already in the
  // base value.
  for (auto _ : state) state.counters["grown_MB"] = (read(45) - heap) / 1e6;
  state.counters["heap_MB"] = heap / 1e6;
}

// One iteration each, since a run gathers its own samples and the counters are overwritten by a
// further pass.
BENCHMARK(EpisodeFrame)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(1);
BENCHMARK(LongScript)->Unit(benchmark::kMillisecond)->Iterations(1);
BENCHMARK(FiftyEpisodes)->Unit(benchmark::kSecond)->Iterations(1);

}  // namespace
