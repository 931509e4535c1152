#include "engine/render/KeptWindow.h"

#include <SDL.h>

#include <limits>

#include "engine/app/Time.h"
#include "engine/files/Prefs.h"
#include "engine/math/Numbers.h"

namespace engine::detail::KeptWindow {

namespace {

constexpr const char *XKey = "WindowX", *YKey = "WindowY", *WidthKey = "WindowWidth", *HeightKey = "WindowHeight",
                     *FillKey = "WindowFill";

enum class Fill { Nothing, Desktop, Display };

struct Place {
  SDL_Rect Area{};
  Fill Fills = Fill::Nothing;
  bool operator==(const Place& other) const { return SDL_RectEquals(&Area, &other.Area) && Fills == other.Fills; }
};
Place seen;
double seenSince = 0;

// From the corner of its frame, which is where a window manager puts a new one.
Place PlaceOf(SDL_Window* window) {
  uint32_t flags = SDL_GetWindowFlags(window);
  Place place;
  if (flags & SDL_WINDOW_MAXIMIZED) place.Fills = Fill::Desktop;
  if (flags & SDL_WINDOW_FULLSCREEN) place.Fills = Fill::Display;
  int top = 0, left = 0;
  SDL_GetWindowBordersSize(window, &top, &left, nullptr, nullptr);
  SDL_GetWindowPosition(window, &place.Area.x, &place.Area.y);
  SDL_GetWindowSize(window, &place.Area.w, &place.Area.h);
  place.Area.x -= left;
  place.Area.y -= top;
  return place;
}

void Store(const Place& place) {
  Prefs::SetInt(XKey, place.Area.x);
  Prefs::SetInt(YKey, place.Area.y);
  Prefs::SetInt(FillKey, static_cast<int>(place.Fills));
  if (place.Fills != Fill::Nothing) return;  // it takes its former size back afterwards
  Prefs::SetInt(WidthKey, place.Area.w);
  Prefs::SetInt(HeightKey, place.Area.h);
}

// The windows that tell why the game does not start have no data folder.
bool IsKept(SDL_Window* window) {
  return !App::Options().DataPath.empty() && !(SDL_GetWindowFlags(window) & SDL_WINDOW_MINIMIZED);
}

}  // namespace

SDL_Window* Open(const AppOptions& options, uint32_t flags) {
  constexpr int smallest = 200;  // nobody plays in less, or finds a sliver again
  seen = {};
  int x = SDL_WINDOWPOS_CENTERED, y = x, width = options.Width, height = options.Height;
  SDL_Rect kept{Prefs::GetInt(XKey), Prefs::GetInt(YKey), Prefs::GetInt(WidthKey), Prefs::GetInt(HeightKey)}, room{};
  auto fill = static_cast<Fill>(Prefs::GetInt(FillKey));
  int display = Prefs::Has(XKey) ? SDL_GetRectDisplayIndex(&kept) : -1;  // the nearest one, if that is gone
  if (display >= 0 && SDL_GetDisplayUsableBounds(display, &room) == 0) {
    x = y = SDL_WINDOWPOS_CENTERED_DISPLAY(display);
    if (std::min(kept.w, kept.h) >= smallest && kept.w <= room.w && kept.h <= room.h) {
      width = kept.w;
      height = kept.h;
      if (fill == Fill::Nothing) {
        x = Clamp(kept.x, room.x, room.x + room.w - width);
        y = Clamp(kept.y, room.y, room.y + room.h - height);
      }
    }
  }
  if (fill == Fill::Desktop) flags |= SDL_WINDOW_MAXIMIZED;
  if (fill == Fill::Display) flags |= SDL_WINDOW_FULLSCREEN_DESKTOP;
  return SDL_CreateWindow(options.Title.c_str(), x, y, width, height, flags);
}

void Note(SDL_Window* window) {
  if (!IsKept(window)) return;
  constexpr double steady = 0.5;  // between two states a window shows others for a moment
  Place now = PlaceOf(window);
  if (now != seen) {
    seen = now;
    seenSince = Time::UnscaledNow();
  } else if (Time::UnscaledNow() >= seenSince + steady) {
    Store(now);
    seenSince = std::numeric_limits<double>::infinity();
  }
}

void Keep(SDL_Window* window) {
  if (IsKept(window)) Store(PlaceOf(window));
}

}  // namespace engine::detail::KeptWindow
