// All goals of speed and memory: a veteran goes from the title through every window, twice, with each frame drawn; then
// the benchmarks of single goals follow.
#include <epoxy/gl.h>
#include <signal.h>
#include <time.h>

#include <cstdio>
#include <filesystem>
#include <fstream>
#include <thread>

#include "engine/app/Comparison.h"
#include "engine/app/Memory.h"
#include "engine/files/Config.h"
#include "engine/files/Paths.h"
#include "engine/files/TestFolder.h"
#include "engine/object/Scene.h"
#include "engine/render/Scenery.h"
#include "engine/testing/Player.h"
#include "engine/testing/Road.h"
#include "game/framework/Common.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/InstallationSettings.h"
#include "tools/road/Downloads.h"

namespace {

// A process of its own, as when people play: what it takes is no part of the client.
class ServerProcess {
public:
  ServerProcess(const std::string& data, const std::string& situation) {
    std::string program = std::filesystem::read_symlink("/proc/self/exe").parent_path() / "game_server";
    std::string command = "echo $$; exec '" + program + "' --data '" + data + "' --content '" +
                          engine::Paths::BuiltContent() + "' --situation " + situation;
    _output = popen(command.c_str(), "r");
    char address[64] = "";
    if (!_output || std::fscanf(_output, "%d %63s", &_id, address) != 2) throw std::runtime_error("no game server");
    Address = address;
  }
  ~ServerProcess() {
    kill(_id, SIGTERM);
    pclose(_output);
  }
  ServerProcess(const ServerProcess&) = delete;
  ServerProcess& operator=(const ServerProcess&) = delete;

  std::string Address;

private:
  FILE* _output = nullptr;
  int _id = 0;
};

// Of this process: the client, the program that plays it, and what the software driver keeps for it.
double PrivateMegabytes() {
  std::ifstream file("/proc/self/smaps_rollup");
  double kilobytes = 0;
  for (std::string word; file >> word;) {
    if (word == "Pss_Anon:") file >> kilobytes;
  }
  return kilobytes / 1024;
}

// Of this thread: other programs that keep the machine busy do not count, nor does what a software driver paints on
// threads of its own.
double ProcessorSeconds() {
  timespec time{};
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
  return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_nsec) * 1e-9;
}

class GrandTour {
public:
  struct Visit {
    double LongestMs = 0, UsualMs = 0, Megabytes = 0;
    int DrawnAtRest = 0;  // frames of one second
  };

  GrandTour() {
    engine::TuneMemory();
    InstallDownloads(_folder.Path);
    _server.emplace(_folder.Path, "veteran");
    InstallationSettings::Prepare(_folder.Path);
    engine::Config::Set("EndPoint", _server->Address);
    engine::App::Start({.Graphics = engine::GraphicsMode::Offscreen,
                        .ManualClock = true,
                        .Seed = 1,
                        .ContentPath = engine::Paths::BuiltContent(),
                        .DataPath = _folder.Path});
    engine::SwitchScene("Title");
    _guest.SetFrameRate(FrameRate);
    _guest.Wait("tap_area");
  }
  ~GrandTour() { engine::App::Shutdown(); }

  void LogIn() { engine::PlayStep(_guest, "log in"); }

  // The frames from the moment at which the cover has lifted. In real time, as for a player: no frame waits for
  // answers.
  Visit Watch() {
    engine::App::SetSettle(false);
    _next = Clock::now();
    while (Common::Window().IsChanging() || Common::SceneTransition().IsChanging()) Frame();
    std::vector<double> frames;
    for (int i = 0; i < 2 * FrameRate; i++) {
      double before = ProcessorSeconds();
      Frame();
      frames.push_back(1000 * (ProcessorSeconds() - before));
    }
    Visit visit{std::ranges::max(frames), engine::Median(frames), PrivateMegabytes()};
    for (int i = 0; i < FrameRate; i++) visit.DrawnAtRest += Frame();
    engine::App::SetSettle(true);
    return visit;
  }

private:
  using Clock = std::chrono::steady_clock;
  static constexpr int FrameRate = 15;

  bool Frame() {
    std::this_thread::sleep_until(_next);
    _next = Clock::now() + std::chrono::milliseconds(1000 / FrameRate);
    engine::App::Step(1.0f / FrameRate);
    bool isDrawn = engine::detail::DrawFrame();
    glFinish();
    return isDrawn;
  }

  Clock::time_point _next;
  engine::TestFolder _folder;
  std::optional<ServerProcess> _server;
  engine::Player _guest;
};

// In a process of its own: what the tour has left in memory would slow it down.
void MeasureOtherGoals() {
  std::fflush(stdout);
  std::string program = std::filesystem::read_symlink("/proc/self/exe");
  std::string command = "'" + program + "' --benchmark_filter='^(FirstPicture|HomeFrame/2|BattleFrame|RaidFrames)/'";
  if (std::system(command.c_str()) != 0) throw std::runtime_error("a benchmark failed");
}

void WholeGame(benchmark::State& state) {
  const char* const places[] = {"quest",     "cardFirst",     "card",      "deck",    "cardCatalog", "cardExchange",
                                "runeCraft", "runeExchange",  "gacha",     "shop",    "episode",     "character",
                                "room",      "team",          "teamRaid",  "sabbath", "nymphEvent",  "towerEvent",
                                "runeEvent", "boxGachaEvent", "myProfile", "other",   "home"};
  std::printf(
      "ms: processor time of the game's thread, without a software driver's own threads.\n"
      "MB: private memory (Pss_Anon) of the client, with what a software driver keeps for it. The game server has a "
      "process of its own.\n");
  GrandTour tour;
  auto watch = [&](int round, const char* place) {
    GrandTour::Visit visit = tour.Watch();
    std::printf("%d %-14s longest %5.1f ms, usual %5.1f ms, %2d drawn at rest, %3.0f MB\n", round, place,
                visit.LongestMs, visit.UsualMs, visit.DrawnAtRest, visit.Megabytes);
    return visit;
  };
  state.counters["title_mb"] = watch(0, "title").Megabytes;
  tour.LogIn();
  double longest = 0, most = 0;
  int round = 0;
  for (auto _ : state) {
    round++;
    for (const char* place : places) {
      Common::Window().Transit(TransitionCode(place));
      GrandTour::Visit visit = watch(round, place);
      longest = std::max(longest, visit.LongestMs);
      most = std::max(most, visit.Megabytes);
    }
    state.counters["round" + std::to_string(round) + "_mb"] = PrivateMegabytes();
  }
  state.counters["longest_frame_ms"] = longest;
  state.counters["most_mb"] = most;
  state.SetLabel("goals: title 120 MB, most 400 MB, longest frame 50 ms");
  MeasureOtherGoals();
}
BENCHMARK(WholeGame)->Unit(benchmark::kSecond)->Iterations(2);

}  // namespace
