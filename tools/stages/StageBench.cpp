#include <benchmark/benchmark.h>
#include <epoxy/gl.h>

#include "engine/engine.h"
#include "engine/files/Resources.h"
#include "engine/render/Glow.h"
#include "engine/render/PostVolume.h"
#include "engine/render/Scenery.h"
#include "engine/render/Screen.h"

namespace engine {

namespace {

// A frame of an empty stage at 1138 × 640, by the samples of a pixel and with or without its post effects.
void EmptyStage(benchmark::State& state, const char* name) {
  App::Start({.Graphics = GraphicsMode::Offscreen, .ManualClock = true, .ContentPath = "build/content"});
  Screen::SetMultiSample(static_cast<int>(state.range(0)));
  Ref<SceneObject> stage = Clone(Resources::Load<SceneObject>(name));
  stage->GetBelow<Glow>().at(0)->SetEnabled(state.range(1));
  stage->GetBelow<PostVolume>().at(0)->SetEnabled(state.range(1));
  App::Step(6);
  detail::DrawFrame();
  for (auto _ : state) {
    App::Step();
    detail::DrawFrame();
    glFinish();
  }
  App::Shutdown();
}

void Settings(benchmark::internal::Benchmark* settings) {
  settings->ArgNames({"samples", "effects"})->ArgsProduct({{1, 4}, {0, 1}});
  settings->MeasureProcessCPUTime()->UseRealTime()->Unit(benchmark::kMillisecond);
}
BENCHMARK_CAPTURE(EmptyStage, home, "stage/home")->Apply(Settings);
BENCHMARK_CAPTURE(EmptyStage, battle, "stage/battle")->Apply(Settings);

}  // namespace
}  // namespace engine
