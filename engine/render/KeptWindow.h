#pragma once
#include <cstdint>

#include "engine/app/App.h"

struct SDL_Window;

// The player's window comes back as it was left. Prefs keep its place, its size and whether it fills the screen.
namespace engine::detail::KeptWindow {

// In the middle and as large as the options say where it is the first one, where no display holds it any more, or where
// next to nothing was left of it.
SDL_Window* Open(const AppOptions& options, uint32_t flags);
// In each frame: a game that is killed has kept it, too.
void Note(SDL_Window* window);
// Before it closes.
void Keep(SDL_Window* window);

}  // namespace engine::detail::KeptWindow
