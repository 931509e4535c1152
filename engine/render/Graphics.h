#pragma once
#include "engine/render/RenderTexture.h"

// The graphics library and the window. Players and tests take one path: all is drawn into a picture of our own, which
// is copied to the window or saved.
namespace engine::detail::Graphics {

bool IsOn();
// Counts from 1. What was made in an earlier session is gone.
int Session();
// What cameras without a target draw into, as large as Screen says.
RenderTexture& ScreenPicture();
// Off-screen with a manual clock nobody sees the frames between two saved pictures: they are not drawn.
bool DrawsEachFrame();
// A static one lets a part leave out what only drawing needs in those frames: it is called before one is drawn after
// all.
struct CatchUp {
  explicit CatchUp(void (*catchUp)());
};

}  // namespace engine::detail::Graphics
