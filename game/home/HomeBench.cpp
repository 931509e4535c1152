#include <numeric>

#include "engine/object/Scene.h"
#include "engine/testing/Player.h"
#include "game/data/DataManager.h"
#include "game/data/PlayerPrefsManager.h"
#include "game/data/SettingManager.h"
#include "game/framework/Common.h"
#include "game/framework/window/WindowManager.h"
#include "game/home/HomeWindow.h"
#include "game/net/OnlineBench.h"
#include "server/core/Scenario.h"
#include "tools/road/PlayedGame.h"

namespace {

// The home of a veteran with four characters, reached as a player reaches it. Only what is asked for is drawn.
class HomeOfFour : OnlineBench {
public:
  HomeOfFour() {
    _server->BeginSituation("veteran");
    engine::SwitchScene("Title");
    Guest.Wait("tap_area");
    Common::PlayerPrefs().SetAgreedVersionOfTermsOfService(server::Scenario().TermsVersion);
    Guest.Tap("tap_area");
    Guest.Wait("line_up");
    for (const char* button : {"line_up", "hanabi", "OK"}) {
      Guest.Tap(button);
      Guest.Pass(0.5f);
    }
  }

  void Leave(const char* code) {
    Common::Window().Transit(TransitionCode(code));
    Guest.Pass(3);
  }
  // The time of each frame until the menu is there.
  static std::vector<double> ComeBack() {
    Common::Window().Transit(TransitionCode("home"));
    auto isIdle = [] {
      auto home = engine::As<HomeWindow>(Common::Window().CurrentWindow());
      return home && home->IsReady() && home->EnableBackKey;
    };
    std::vector<double> frames;
    while (!isIdle()) frames.push_back(engine::Seconds([] { engine::App::Step(); }));
    return frames;
  }

  engine::Player Guest;
};

// The argument is the quality, of both kinds.
void HomeFrame(benchmark::State& state) {
  HomeOfFour home;
  SettingManager::GameSetting& setting = Common::Setting().SettingData;
  setting.GraphicQuality = setting.EffectQuality = static_cast<int>(state.range(0));
  Common::Data().ApplyGameQuality();
  state.SetLabel(engine::NameOf(Common::Data().CurrentQuality.Value()->GraphicQualitySetting.QualityKind));
  home.Guest.Wait("speech");
  PlayedGame::CompareWithBareFrames(state);
}

// From another window to the menu, with all in the cache and nothing drawn.
void HomeReturn(benchmark::State& state) {
  constexpr double fixedWaits = 0.5 + 0.2 + HomeWindow::StartDelay;  // cover, tips, start
  HomeOfFour home;
  std::vector<double> longest, beyond;
  for (auto _ : state) {
    home.Leave("other");
    std::vector<double> frames = HomeOfFour::ComeBack();
    longest.push_back(std::ranges::max(frames));
    beyond.push_back(static_cast<double>(frames.size()) / 60 - fixedWaits);
    state.SetIterationTime(std::accumulate(frames.begin(), frames.end(), 0.0));
  }
  state.counters["beyond_waits_ms"] = engine::Median(beyond) * 1000;
  state.counters["longest_frame_ms"] = engine::Median(longest) * 1000;
}

// What stays behind of each round, after the first ones have filled the caches. The calls that the services' recorders
// keep are part of it, until those are full at a thousand.
void CountGrowth(benchmark::State& state, const std::function<void()>& round) {
  auto objects = [] {
    double count = 0;
    for (engine::SceneObject* root : engine::detail::AllRoots()) {
      count += static_cast<double>(root->GetBelow<engine::Component>(true).size());
    }
    return count;
  };
  for (int i = 0; i < 5; i++) round();
  double bytesBefore = PlayedGame::HeapBytes(), objectsBefore = objects();
  for (auto _ : state) round();
  state.counters["bytes_left"] = (PlayedGame::HeapBytes() - bytesBefore) / static_cast<double>(state.iterations());
  state.counters["components_left"] = objects() - objectsBefore;
}

void HomeAndRoom(benchmark::State& state) {
  HomeOfFour home;
  home.Guest.SetFrameRate(10);
  CountGrowth(state, [&] {
    home.Leave("room");
    HomeOfFour::ComeBack();
  });
}

void HomeMinuteOfTalk(benchmark::State& state) {
  HomeOfFour home;
  home.Guest.SetFrameRate(10);
  CountGrowth(state, [&] { home.Guest.Pass(60); });
}

BENCHMARK(HomeFrame)->DenseRange(1, 3)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(30);
BENCHMARK(HomeReturn)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(9);
BENCHMARK(HomeAndRoom)->Unit(benchmark::kMillisecond)->Iterations(100);
BENCHMARK(HomeMinuteOfTalk)->Unit(benchmark::kMillisecond)->Iterations(30);

}  // namespace
