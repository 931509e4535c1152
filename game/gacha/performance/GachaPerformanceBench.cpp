#include <epoxy/gl.h>
#include <numeric>

#include "engine/app/Comparison.h"
#include "engine/object/Scene.h"
#include "engine/render/Scenery.h"
#include "engine/testing/Player.h"
#include "game/data/PlayerPrefsManager.h"
#include "game/framework/Common.h"
#include "game/framework/window/WindowBase.h"
#include "game/framework/window/WindowManager.h"
#include "game/gacha/GachaController.h"
#include "game/gacha/GachaData.h"
#include "game/gacha/performance/GachaDirectionContainer.h"
#include "game/net/OnlineBench.h"
#include "game/puppet/assets/ClientFacialPuppet.h"
#include "game/puppet/assets/PuppetManager.h"
#include "server/core/Scenario.h"
#include "tools/road/PlayedGame.h"

namespace {

// A veteran before the machine of the week, who always draws the same ten. Only what is asked for is drawn.
class TenDraws : OnlineBench {
public:
  TenDraws() {
    _server->BeginSituation("veteran");
    _server->Control(R"({"Grant": ["item_101:2*100000"]})");
    engine::SwitchScene("Title");
    Guest.Wait("tap_area");
    Common::PlayerPrefs().SetAgreedVersionOfTermsOfService(server::Scenario().TermsVersion);
    Guest.Tap("tap_area");
    Guest.Wait("line_up");
    Common::Window().Transit(TransitionCode("gacha"));
    Guest.Wait("提供割合");
    Guest.Pass(1);
  }

  static GachaData& Data() { return *Common::Window().CurrentWindow()->GetData<GachaData>(); }

  // The time of each frame from the one that makes the stage to the first of part A.
  std::vector<double> Draw() {
    _server->Control(R"({"NextDraws": [1004, 104, 203, 302, 402, 502, 603, 701, 802, 903]})");
    auto button = Data().GachaDetail.Value()->GachaButtonList.back();
    Common::Window().CurrentWindow()->GetController<GachaController>()->ExecuteGacha(
        {button->GachaKindId, button->GachaMachineId, button->GachaButtonGroupId, button->GachaButtonId});
    std::vector<double> frames;
    while (!engine::Find("skip_button")) {
      double seconds = engine::Seconds([] { engine::App::Step(); });
      if (engine::FindFirst<GachaDirectionContainer>()) frames.push_back(seconds);
    }
    return frames;
  }
  void Skip() {
    Guest.Tap("スキップ");
    Guest.Wait("もう10回引く");
    Guest.Pass(2);
  }

  engine::Player Guest;
};

double MakeCharacters(const std::vector<GachaResultRecord>& results) {
  std::vector<std::shared_ptr<ClientFacialPuppet>> made;
  double seconds = engine::Seconds([&] {
    for (auto& result : results) {
      Common::Puppet()
          .CreateClientFacialPuppet({.Character = result->CharacterId, .CostumeId = result->CostumeId, .IsFight = true})
          .Subscribe(engine::App::Owner(), [&](const auto& puppet) { made.push_back(puppet); });
    }
    while (made.size() < results.size()) engine::App::Step();
  });
  for (auto& puppet : made) puppet->Close();
  return seconds;
}

// Limit: the same ten characters alone. Each side has a game of its own, which has still to read their costumes;
// "again" is the same draw once more, when the stage and the frames weigh as much as the characters.
// The longest frame is how long the indicator stands still.
void GachaBuild(benchmark::State& state) {
  auto sum = [](const std::vector<double>& frames) { return std::accumulate(frames.begin(), frames.end(), 0.0); };
  std::vector<double> times, limits, timesAgain, limitsAgain, longest;
  for (auto _ : state) {
    std::vector<GachaResultRecord> results;
    {
      TenDraws gacha;
      std::vector<double> frames = gacha.Draw();
      times.push_back(sum(frames));
      longest.push_back(std::ranges::max(frames));
      state.counters["frames"] = static_cast<double>(frames.size());
      results = TenDraws::Data().GachaExecuteResponse.Value()->ResultList;
      gacha.Skip();
      timesAgain.push_back(sum(gacha.Draw()));
    }
    TenDraws alone;
    limits.push_back(MakeCharacters(results));
    engine::App::Step();
    limitsAgain.push_back(MakeCharacters(results));
    state.SetIterationTime(times.back());
  }
  state.counters["limit_ms"] = engine::Median(limits) * 1000;
  state.counters["ratio"] = engine::Median(times) / engine::Median(limits);
  state.counters["limit_again_ms"] = engine::Median(limitsAgain) * 1000;
  state.counters["ratio_again"] = engine::Median(timesAgain) / engine::Median(limitsAgain);
  state.counters["longest_frame_ms"] = engine::Median(longest) * 1000;
}

// The best of three in a row, so that another process does not count.
double DrawnShowFrame() {
  return std::min({PlayedGame::DrawnFrame(), PlayedGame::DrawnFrame(), PlayedGame::DrawnFrame()});
}

double GalleryHomeFrame() {
  OnlineBench bench;
  engine::SwitchScene("CharacterGallery");
  engine::Player player;
  player.Wait("rows");
  player.Tap("home_tab");
  player.Wait("rows in home_page");
  player.Pass(2);
  std::vector<double> frames(15);
  std::ranges::generate(frames, DrawnShowFrame);
  return engine::Median(frames);
}

// Through part A and a UR's part C. Limit: the gallery's home stage with its three figures.
void GachaSlowestFrame(benchmark::State& state) {
  double limit = GalleryHomeFrame();
  TenDraws gacha;
  std::vector<double> frames;
  auto watch = [&](int tenths) {
    for (int i = 0; i < tenths; i++) {
      frames.push_back(DrawnShowFrame());
      gacha.Guest.Pass(0.05f);
    }
  };
  for (auto _ : state) {
    gacha.Draw();
    gacha.Guest.Pass(0.5f);
    watch(42);
    gacha.Guest.Tap("wish");
    watch(80);
    gacha.Skip();
    state.SetIterationTime(std::ranges::max(frames));
  }
  state.counters["limit_ms"] = limit * 1000;
  state.counters["ratio"] = std::ranges::max(frames) / limit;
  state.counters["median_ratio"] = engine::Median(frames) / limit;
}

// What stays behind of each draw, the server's gifts included, after the first ones have filled the caches.
void GachaFiftyDraws(benchmark::State& state) {
  TenDraws gacha;
  gacha.Guest.SetFrameRate(10);
  auto round = [&] {
    gacha.Draw();
    gacha.Skip();
  };
  for (int i = 0; i < 10; i++) round();
  double before = PlayedGame::HeapBytes();
  for (auto _ : state) round();
  state.counters["bytes_left"] =
      benchmark::Counter(PlayedGame::HeapBytes() - before, benchmark::Counter::kAvgIterations);
}

BENCHMARK(GachaBuild)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(5);
BENCHMARK(GachaSlowestFrame)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(1);
BENCHMARK(GachaFiftyDraws)->Unit(benchmark::kMillisecond)->Iterations(50);

}  // namespace
