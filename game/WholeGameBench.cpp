// A veteran goes from the title through every window, twice, with each frame drawn.
#include <epoxy/gl.h>

#include <cstdio>
#include <fstream>

#include "engine/app/Comparison.h"
#include "engine/object/Scene.h"
#include "engine/render/Scenery.h"
#include "engine/testing/Player.h"
#include "engine/testing/Road.h"
#include "game/framework/Common.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/OnlineBench.h"

namespace {

// The server in this process is a part of it.
double PrivateMegabytes() {
  std::ifstream file("/proc/self/smaps_rollup");
  double kilobytes = 0;
  for (std::string word; file >> word;) {
    if (word == "Pss_Anon:") file >> kilobytes;
  }
  return kilobytes / 1024;
}

class GrandTour : OnlineBench {
public:
  struct Visit {
    double LongestMs = 0, UsualMs = 0, Megabytes = 0;
    int DrawnAtRest = 0;  // frames of one second
  };

  GrandTour() {
    _server->BeginSituation("veteran");
    engine::SwitchScene("Title");
    _guest.SetFrameRate(FrameRate);
    _guest.Wait("tap_area");
  }

  void LogIn() { engine::PlayStep(_guest, "log in"); }

  // The frames from the moment at which the cover has lifted.
  Visit Watch() {
    while (Common::Window().IsChanging() || Common::SceneTransition().IsChanging()) Frame();
    std::vector<double> frames;
    for (int i = 0; i < 2 * FrameRate; i++) frames.push_back(1000 * engine::Seconds(Frame));
    Visit visit{std::ranges::max(frames), engine::Median(frames), PrivateMegabytes()};
    for (int i = 0; i < FrameRate; i++) visit.DrawnAtRest += Frame();
    return visit;
  }

private:
  static constexpr int FrameRate = 15;

  static bool Frame() {
    engine::App::Step();
    bool isDrawn = engine::detail::DrawFrame();
    glFinish();
    return isDrawn;
  }

  engine::Player _guest;
};

void WholeGame(benchmark::State& state) {
  const char* const places[] = {"quest",     "cardFirst",     "card",      "deck",    "cardCatalog", "cardExchange",
                                "runeCraft", "runeExchange",  "gacha",     "shop",    "episode",     "character",
                                "room",      "team",          "teamRaid",  "sabbath", "nymphEvent",  "towerEvent",
                                "runeEvent", "boxGachaEvent", "myProfile", "other",   "home"};
  GrandTour tour;
  state.counters["title_mb"] = tour.Watch().Megabytes;
  tour.LogIn();
  double longest = 0, most = 0;
  int round = 0;
  for (auto _ : state) {
    round++;
    for (const char* place : places) {
      Common::Window().Transit(TransitionCode(place));
      GrandTour::Visit visit = tour.Watch();
      std::printf("%d %-14s longest %5.1f ms, usual %5.1f ms, %2d drawn at rest, %3.0f MB\n", round, place,
                  visit.LongestMs, visit.UsualMs, visit.DrawnAtRest, visit.Megabytes);
      longest = std::max(longest, visit.LongestMs);
      most = std::max(most, visit.Megabytes);
    }
    state.counters["round" + std::to_string(round) + "_mb"] = PrivateMegabytes();
  }
  state.counters["longest_frame_ms"] = longest;
  state.counters["most_mb"] = most;
}
BENCHMARK(WholeGame)->Unit(benchmark::kSecond)->Iterations(2);

}  // namespace
