#include <SDL.h>

#include <cstring>

#include "engine/app/Memory.h"
#include "engine/engine.h"
#include "engine/files/Resources.h"
#include "engine/render/Graphics.h"
#include "engine/text/Label.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"

// What a player waits for at least: starts, shows a window of the game's look with a text, and ends. With "bare" it
// only opens a window of the graphics library, the limit that it is measured against.

namespace {

using namespace engine;

void OpenBareWindow() {
  SDL_Init(SDL_INIT_VIDEO);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 3);
  SDL_Window* window = SDL_CreateWindow("", 0, 0, 1138, 640, SDL_WINDOW_OPENGL);
  if (!window || !SDL_GL_CreateContext(window)) std::exit(1);
  auto clear = reinterpret_cast<void (*)(unsigned)>(SDL_GL_GetProcAddress("glClear"));
  auto finish = reinterpret_cast<void (*)()>(SDL_GL_GetProcAddress("glFinish"));
  constexpr unsigned colors = 0x4000;
  clear(colors);
  SDL_GL_SwapWindow(window);
  finish();
  SDL_Quit();
}

bool ShowPopup() {
  App::Start({.Graphics = GraphicsMode::Window, .ContentPath = "build/content"});
  Ref<SceneObject> canvas = SceneObject::NewRect("canvas");
  canvas->Add<Canvas>();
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
  bool hasDrawn = detail::Graphics::IsOn();
  App::Shutdown();
  return hasDrawn;
}

}  // namespace

int main(int count, char** arguments) {
  TuneMemory();
  if (count > 1 && std::strcmp(arguments[1], "bare") == 0) {
    OpenBareWindow();
  } else if (!ShowPopup()) {
    return 1;
  }
}
