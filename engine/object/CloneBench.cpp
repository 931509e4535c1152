#include <benchmark/benchmark.h>

#include "engine/engine.h"
#include "engine/files/Resources.h"
#include "engine/layout/LayoutFile.h"

namespace {

// A popup of 60 objects as the game has them: frame, buttons with pictures and texts.
std::string PopupXml() {
  std::string xml = R"(<CanvasGroup rect="0 0 500 300"><Image stretch="0 0 0 0"/>)";
  for (int i = 0; i < 19; i++) {
    xml += R"(<Image rect="0 10 120 40"><Label stretch="4 4 4 4" Text="もどる"/><Image rect="0 0 20 20"/></Image>)";
  }
  return xml + R"(<Label rect="0 0 10 10" Text="確認"/></CanvasGroup>)";
}

// Into the scene, with all hooks; the removal is not timed.
void ClonePopup(benchmark::State& state) {
  engine::App::Start({.ManualClock = true});
  engine::detail::ParseLayout("popup", PopupXml());
  auto source = engine::Resources::Load<engine::SceneObject>("popup");
  for (auto _ : state) {
    auto copy = engine::Clone(source);
    state.PauseTiming();
    engine::DestroyNow(copy);
    engine::App::Step();
    state.ResumeTiming();
  }
  engine::App::Shutdown();
}
BENCHMARK(ClonePopup)->Unit(benchmark::kMicrosecond);

}  // namespace
