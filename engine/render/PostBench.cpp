/*
 * Times whole frames of an offscreen camera that has no effect, a glow or a volume with one
 * setting. Each run starts the engine, builds the scene, draws frames until the benchmark has
 * enough, and shuts the engine down. The benchmark's argument is the effect's number.
 */
#include <benchmark/benchmark.h>
#include <epoxy/gl.h>

#include "engine/engine.h"
#include "engine/layout/LayoutFile.h"
#include "engine/render/Camera.h"
#include "engine/render/Glow.h"
#include "engine/render/PostVolume.h"
#include "engine/render/Scenery.h"
#include "engine/render/WorldSprite.h"

namespace {

using namespace engine;

// The order counts: ProfileWith takes its record by this number, and all after Glowing get a
// PostVolume.
enum Effect { Nothing, Glowing, Brighter, LookedUp, Grainy, Vignetted };

Ref<PostProfile> ProfileWith(Effect effect) {
  const char* records[] = {"",
                           "",
                           R"(<Record id="ColorGrading" Brightness="10"/>)",
                           R"(<Record id="ColorGrading"/>)",
                           R"(<Record id="Grain"/>)",
                           R"(<Record id="Vignette"/>)"};
  Ref<Asset> data =
      detail::ParseLayout("profile", std::string("<PostProfile>") + records[effect] + "</PostProfile>")->Data;
  Ref<PostProfile> profile = As<PostProfile>(data);
  // A look-up is as wide as its height squared, here 1024 × 32, or it would be ignored.
  constexpr int size = 32;
  std::vector<uint8_t> pixels(size * size * size * 4, 255);
  if (effect == LookedUp) profile->Get<ColorGrading>()->SetLut(Texture::New(size * size, size, std::move(pixels)));
  return profile;
}

// A frame at 1138 × 640 whose camera has one effect.
void PostEffects(benchmark::State& state) {
  App::Start({.Graphics = GraphicsMode::Offscreen, .ManualClock = true});
  auto effect = static_cast<Effect>(state.range(0));
  Ref<SceneObject> camera = SceneObject::New("camera");
  camera->Add<Camera>();
  if (effect == Glowing) camera->Add<Glow>();
  if (effect > Glowing) camera->Add<PostVolume>().SetProfile(ProfileWith(effect));
  auto& sprite = SceneObject::New("sprite")->Add<WorldSprite>();
  sprite.SetSprite(Sprite::New(Texture::New(1, 1, {255, 255, 255, 255}), {0, 0, 1, 1}));
  float place = 0;
  for (auto _ : state) {
    // The sprite moves a little so that a frame does not just repeat the last.
    sprite.Transform()->SetPosition({place += 0.001f, 0, 5});
    detail::DrawFrame();
    // Waits for the drawing itself; without it only the issuing of commands would be timed.
    glFinish();
  }
  App::Shutdown();
}
BENCHMARK(PostEffects)
    ->DenseRange(Nothing, Vignetted)
    ->MeasureProcessCPUTime()
    ->UseRealTime()
    ->Unit(benchmark::kMillisecond);

}  // namespace
