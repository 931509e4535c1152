#include <SDL2/SDL.h>

// The least that a player waits for: a window of the graphics library that is cleared once. `FirstPicture` holds the
// start of ours against it.
int main(int, char**) {
  SDL_Init(SDL_INIT_VIDEO);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 3);
  SDL_Window* window = SDL_CreateWindow("", 0, 0, 1138, 640, SDL_WINDOW_OPENGL);
  if (!window || !SDL_GL_CreateContext(window)) return 1;
  auto clear = reinterpret_cast<void (*)(unsigned)>(SDL_GL_GetProcAddress("glClear"));
  auto finish = reinterpret_cast<void (*)()>(SDL_GL_GetProcAddress("glFinish"));
  constexpr unsigned colors = 0x4000;
  clear(colors);
  SDL_GL_SwapWindow(window);
  finish();
  SDL_Quit();
}
