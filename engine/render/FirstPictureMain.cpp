/*
 * Starts the engine, builds a small popup of frame, button and text, runs one step and shuts down.
 * The exit code tells whether graphics were on.
 */
#include "engine/app/Memory.h"
#include "engine/engine.h"
#include "engine/files/Paths.h"
#include "engine/files/Resources.h"
#include "engine/render/Graphics.h"
#include "engine/text/Label.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"

// What a player waits for at least: starts, shows a window of the game's look with a text, and ends.

namespace {

using namespace engine;

bool ShowPopup() {
  App::Start({.Graphics = GraphicsMode::Window, .ContentPath = Paths::BuiltContent()});
  Ref<SceneObject> canvas = SceneObject::NewRect("canvas");
  canvas->Add<Canvas>();
  // Names the object after its sprite and returns its transform, so that the next piece can hang
  // below it.
  auto add = [](const char* sprite, const Ref<Transform>& parent, Vec2 size) {
    Ref<SceneObject> object = SceneObject::NewRect(sprite, parent);
    object->RectTransform()->SetSize(size);
    object->Add<Image>().SetSprite(Resources::Load<Sprite>(sprite));
    return object->Transform();
  };
  Ref<Transform> frame = add("ui/frame", canvas->Transform(), {440, 300});
  Ref<Transform> button = add("ui/button_main", frame, {170, 48});
  SceneObject::NewRect("text", button)->Add<Label>().SetText("はじめる");
  App::Step();
  // Asked before Shutdown, while the engine still runs.
  bool hasDrawn = detail::Graphics::IsOn();
  App::Shutdown();
  return hasDrawn;
}

}  // namespace

int main() {
  // Comes before App::Start, so that it is in effect for the whole start.
  TuneMemory();
  return ShowPopup() ? 0 : 1;
}
