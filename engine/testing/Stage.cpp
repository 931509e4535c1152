/*
 * Starts the app off-screen, sets up an event system and a coloured overlay canvas, and keeps the
 * canvas's transform as the parent into which Open clones layouts.
 */
#include "engine/testing/Stage.h"

#include "engine/app/App.h"
#include "engine/files/Paths.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/EventSystem.h"
#include "engine/ui/Image.h"

namespace engine {

Stage::Stage() {
  App::Start(
      {.Graphics = GraphicsMode::Offscreen, .ManualClock = true, .Seed = 1, .ContentPath = Paths::BuiltContent()});
  SceneObject::New("events")->Add<EventSystem>();
  Ref<SceneObject> canvas = SceneObject::NewRect("canvas");
  canvas->Add<Canvas>().SetMode(CanvasMode::Overlay);
  canvas->Add<CanvasScaler>();
  canvas->Add<Raycaster>();
  canvas->Add<Image>().SetColor({0.23f, 0.18f, 0.48f});
  _canvas = canvas->Transform();
}

Stage::~Stage() { App::Shutdown(); }

// Open calls this after cloning, so the copy has been through one step when the caller gets it.
void Stage::Settle() { App::Step(); }

}  // namespace engine
