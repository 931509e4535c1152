#include <benchmark/benchmark.h>

#include "engine/engine.h"
#include "engine/files/Resources.h"
#include "engine/render/Png.h"
#include "engine/render/Screen.h"
#include "engine/render/ScreenState.h"
#include "engine/render/SkinnedRenderer.h"

namespace engine {

namespace {

// Six figures that breathe, a frame each: clips, bones, vertices and pixels.
void FramesOfSixFigures(benchmark::State& state) {
  App::Start({.Graphics = GraphicsMode::Offscreen, .ManualClock = true, .ContentPath = "build/content"});
  Screen::SetMultiSample(static_cast<int>(state.range(0)));
  SwitchScene("CharacterGallery");
  App::Step();
  detail::LastFrame();
  for (auto _ : state) {
    App::Step();
    benchmark::DoNotOptimize(detail::LastFrame());
  }
  App::Shutdown();
}
BENCHMARK(FramesOfSixFigures)->Arg(1)->Arg(4)->UseRealTime()->Unit(benchmark::kMillisecond);

// Until all vertices of ten figures are placed, without drawing them.
void PoseTenFigures(benchmark::State& state) {
  App::Start({.Graphics = GraphicsMode::Offscreen, .ManualClock = true, .ContentPath = "build/content"});
  std::vector<Ref<SceneObject>> figures;
  for (int i = 0; i < 10; i++) figures.push_back(Clone(Resources::Load<SceneObject>("character/iroha/figure")));
  std::vector<Ref<SkinnedRenderer>> renderers;
  for (auto& figure : figures) {
    for (auto& renderer : figure->GetBelow<SkinnedRenderer>(true)) renderers.push_back(renderer);
  }
  float place = 0;
  for (auto _ : state) {
    place += 0.01f;
    for (auto& figure : figures) figure->Transform()->SetPosition({place, 0, 0});
    for (auto& renderer : renderers) renderer->Bend();
  }
  App::Shutdown();
}
BENCHMARK(PoseTenFigures)->UseRealTime()->Unit(benchmark::kMicrosecond);

}  // namespace
}  // namespace engine
