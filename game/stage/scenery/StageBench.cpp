/*
 * Measures how long the game takes to advance and draw one frame of a loaded stage. A local server
 * and a data folder of its own are set up first, then the game starts offscreen and is stepped by
 * hand until the stage has loaded. Camera and spotlights are set, a few frames run untimed, and
 * the loop times the rest.
 */
#include <benchmark/benchmark.h>
#include <epoxy/gl.h>

#include "engine/files/Config.h"
#include "engine/files/Paths.h"
#include "engine/files/TestFolder.h"
#include "engine/render/Camera.h"
#include "engine/render/Scenery.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/framework/Common.h"
#include "game/stage/CameraManager.h"
#include "game/stage/scenery/BackgroundController.h"
#include "server/GameServer.h"

namespace {

// A frame of an empty stage at 1138 × 640, with and without its spotlights.
void EmptyStage(benchmark::State& state, const char* name) {
  // Made before the server and so destroyed after it, since the server keeps its data inside.
  engine::TestFolder data;
  server::GameServer server({.DataPath = data.Path + "/server", .ContentPath = engine::Paths::BuiltContent()});
  engine::Config::Set("EndPoint", server.Address());
  engine::App::Start({.Graphics = engine::GraphicsMode::Offscreen,
                      .ManualClock = true,
                      .ContentPath = engine::Paths::BuiltContent(),
                      .DataPath = data.Path});
  while (!Common::Delvo().IsReady()) engine::App::Step();
  auto& background = engine::SceneObject::New("background")->Add<BackgroundController>();
  background.Initialization();
  background.Load(name);
  while (background.IsLoading()) engine::App::Step();
  // Events sent before the end of the load would be dropped, so both settings come after it.
  background.SendEvent(BackgroundCore3d::ReplaceCameraSettingsParam(Common::Camera().GetCamera("main_camera")));
  background.ChangeSpotLightActive(state.range(0));
  engine::App::Step(6);
  engine::detail::DrawFrame();
  for (auto _ : state) {
    engine::App::Step();
    engine::detail::DrawFrame();
    // Waits until the drawing is done; otherwise the time could leave out work still queued for
    // the graphics card.
    glFinish();
  }
  engine::App::Shutdown();
}

void StageSettings(benchmark::internal::Benchmark* settings) {
  // 0 turns the spotlights off and 1 turns them on, through state.range(0).
  settings->ArgName("spotlights")->DenseRange(0, 1)->Iterations(40);
  settings->MeasureProcessCPUTime()->UseRealTime()->Unit(benchmark::kMillisecond);
}
BENCHMARK_CAPTURE(EmptyStage, home, "stage--home")->Apply(StageSettings);
BENCHMARK_CAPTURE(EmptyStage, forest, "stage--forest")->Apply(StageSettings);
BENCHMARK_CAPTURE(EmptyStage, town, "stage--town")->Apply(StageSettings);
BENCHMARK_CAPTURE(EmptyStage, hill, "stage--hill")->Apply(StageSettings);

}  // namespace
