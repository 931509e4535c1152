/*
 * Brings up SDL's video subsystem, a window and an OpenGL context at start, and copies the
 * finished picture to the window in each frame. One static context holds all of it, and
 * ScreenState holds what the game asks of the screen. Measure turns those wishes into the
 * picture's size, ScreenPicture makes a picture of that size when one is needed, and Present shows
 * it. A context of one mode is replaced only when another mode or a window is opened.
 */
#include "engine/render/Graphics.h"

#include <SDL.h>
#include <epoxy/gl.h>

#include <cstdlib>

#include "engine/app/Frame.h"
#include "engine/files/Files.h"
#include "engine/files/Log.h"
#include "engine/files/OrLog.h"
#include "engine/render/KeptWindow.h"
#include "engine/render/Png.h"
#include "engine/render/Scenery.h"
#include "engine/render/ScreenState.h"

namespace engine::detail {

namespace {

struct Context {
  SDL_Window* Window = nullptr;
  SDL_GLContext Gl = nullptr;
  GraphicsMode Mode = GraphicsMode::None;
  Ref<RenderTexture> Picture;
};
Context context;
// Raised with each Close and at exit, so that holders of graphics objects can tell that theirs are
// gone.
int session = 0;

// Static CatchUp objects of other files fill this list before main, in no fixed order among files.
// A static inside the function exists at the first call, whoever comes first.
std::vector<void (*)()>& CatchUps() {
  static std::vector<void (*)()> catchUps;
  return catchUps;
}

// Goes backwards through what OpenContext made: the picture is let go while its context still
// exists, then the context, the window and the subsystem. It also copes with a start that failed
// halfway, since each part is checked.
void Close() {
  context.Picture = nullptr;
  session++;
  if (context.Gl) SDL_GL_DeleteContext(context.Gl);
  if (context.Window) SDL_DestroyWindow(context.Window);
  if (context.Mode != GraphicsMode::None) SDL_QuitSubSystem(SDL_INIT_VIDEO);
  context = {};
}

// The picture of that name, if the content has one.
void SetWindowIcon(const std::string& contentPath) {
  std::string file = contentPath + "/Resources/window_icon.png";
  if (!FileExists(file)) return;
  std::optional<Picture> icon = OrLog(file, [&] { return ReadPng(file); });
  if (!icon) return;
  constexpr int bits = 32;
  // The surface borrows the icon's pixels, so the icon must outlive it. A row has four bytes for
  // each pixel: 64 pixels make 256 bytes.
  SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormatFrom(icon->Data.data(), icon->Width, icon->Height, bits,
                                                            icon->Width * bits / 8, SDL_PIXELFORMAT_RGBA32);
  SDL_SetWindowIcon(context.Window, surface);  // copies it
  SDL_FreeSurface(surface);
}

bool OpenContext(const AppOptions& options) {
  // Whoever runs the game off-screen ends it with a signal.
  SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");
  SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");  // the click that brings the window to the front counts, too
  bool isVisible = options.Graphics == GraphicsMode::Window;
  if (!isVisible) SDL_SetHintWithPriority(SDL_HINT_VIDEODRIVER, "offscreen", SDL_HINT_OVERRIDE);
  // Set before the steps that can fail, because Close reads it to decide whether to quit the video
  // subsystem.
  context.Mode = options.Graphics;
  if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) return false;
  // What SDL falls back to when no display answers, unless somebody wished for it.
  bool isWanted = SDL_getenv("SDL_VIDEODRIVER") != nullptr;
  if (isVisible && !isWanted && SDL_GetCurrentVideoDriver() == std::string_view("offscreen")) {
    SDL_SetError("there is no display");
    return false;
  }
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 3);
  // The window needs no depth of its own: it only receives the finished picture, which brings 24
  // bits.
  SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);
  uint32_t flags = SDL_WINDOW_OPENGL | (isVisible ? SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI : 0);
  context.Window =
      isVisible ? KeptWindow::Open(options, flags) : SDL_CreateWindow("", 0, 0, options.Width, options.Height, flags);
  if (context.Window && isVisible) SetWindowIcon(options.ContentPath);
  if (context.Window) context.Gl = SDL_GL_CreateContext(context.Window);
  return context.Gl != nullptr;
}

void Open(const AppOptions& options) {
  // Reset even where the context stays, or the next run would inherit the size and frame rate of
  // the last.
  ScreenState::Get() = {};
  // Tests start hundreds of times; an off-screen context serves them all.
  if (context.Mode != options.Graphics || options.Graphics == GraphicsMode::Window) {
    // Counts the session up even if nothing was open, which makes the first context session 1.
    Close();
    if (options.Graphics != GraphicsMode::None && !OpenContext(options)) {
      Log::Error(std::string("no graphics: ") + SDL_GetError());
      Close();
    }
    // Pictures that static objects hold must not call the graphics library once it is unloaded.
    [[maybe_unused]] static const int registered = std::atexit([] { session++; });
  }
  ScreenState::Get().Measure();
  ScreenState::Get().Apply();
}

// An off-screen context outlives the app for the next start and loses only its picture. A window's
// place must be noted before Close destroys it.
void Shutdown() {
  context.Picture = nullptr;
  if (context.Mode != GraphicsMode::Window) return;
  KeptWindow::Keep(context.Window);
  Close();
}

// The picture is drawn with its top row first.
void Present() {
  if (context.Mode != GraphicsMode::Window) {
    if (Graphics::IsOn()) glFlush();
    return;
  }
  int width = 0, height = 0;
  SDL_GL_GetDrawableSize(context.Window, &width, &height);
  RenderTexture& picture = Graphics::ScreenPicture();
  picture.Begin(false);
  // Only the drawing side moves to the window. The blit reads from what Begin left bound for
  // reading.
  glBindFramebuffer(GL_DRAW_FRAMEBUFFER, 0);
  // A scissor rectangle left over from drawing would clip the blit as well.
  glDisable(GL_SCISSOR_TEST);
  bool isSameSize = width == picture.Width() && height == picture.Height();
  // The target's top and bottom are swapped, as OpenGL counts rows from below: in a window 720
  // high, row 0 of the picture lands at the upper edge, 720. Equal sizes copy pixel by pixel,
  // others are smoothed.
  glBlitFramebuffer(0, 0, picture.Width(), picture.Height(), 0, height, width, 0, GL_COLOR_BUFFER_BIT,
                    isSameSize ? GL_NEAREST : GL_LINEAR);
  SDL_GL_SwapWindow(context.Window);
}

const Module graphics(Module::Graphics, Open, Shutdown);
// Asks for the size anew in each frame, so a window that the player resizes needs no event
// handling here.
const FrameStep measure(Moment::Input, [] {
  ScreenState::Get().Measure();
  if (context.Mode == GraphicsMode::Window) KeptWindow::Note(context.Window);
});
const FrameStep present(Moment::Present, Present);

}  // namespace

Graphics::CatchUp::CatchUp(void (*catchUp)()) { CatchUps().push_back(catchUp); }

bool Graphics::IsOn() { return context.Gl != nullptr; }
int Graphics::Session() { return session; }

// Made at the first call and again whenever the measured size or the sample count differs. Fetch
// it anew instead of keeping the reference, since a replaced picture may be gone.
RenderTexture& Graphics::ScreenPicture() {
  const ScreenState& screen = ScreenState::Get();
  Ref<RenderTexture>& picture = context.Picture;
  bool fits = picture && picture->Width() == screen.Width && picture->Height() == screen.Height;
  if (!fits || picture->Samples() != screen.Samples) {
    constexpr int depthBits = 24;
    picture = RenderTexture::New(screen.Width, screen.Height, depthBits, screen.Samples);
  }
  return *picture;
}

bool Graphics::DrawsEachFrame() {
  return IsOn() && !(App::Options().ManualClock && context.Mode == GraphicsMode::Offscreen);
}

ScreenState& ScreenState::Get() {
  static ScreenState state;
  return state;
}

// Starts from the size in the options, which an off-screen resize replaces and a real window
// overrules with its drawable pixels. The native size is the desktop's if SDL can tell it, else
// that of the options.
void ScreenState::Measure() {
  int width = App::Options().Width, height = App::Options().Height;
  NativeWidth = width;
  NativeHeight = height;
  if (OffscreenWidth > 0) {
    width = OffscreenWidth;
    height = OffscreenHeight;
  }
  if (context.Mode == GraphicsMode::Window) {
    SDL_GL_GetDrawableSize(context.Window, &width, &height);
    SDL_DisplayMode display;
    // SDL gives a negative index on failure; the first display then stands in.
    if (SDL_GetDesktopDisplayMode(std::max(0, SDL_GetWindowDisplayIndex(context.Window)), &display) == 0) {
      NativeWidth = display.w;
      NativeHeight = display.h;
    }
  }
  constexpr float longestEdge = 4096;
  // Keeps enlargement within 4096 pixels: 2048 by 1024 with a Ratio of 3 gets only 2, thus 4096 by
  // 2048. The limit itself never falls below 1, so a larger window is not shrunk by it.
  float ratio = std::min(Ratio, std::max(1.0f, longestEdge / std::max({width, height, 1})));
  // A wanted size wins over ratio and limit; 0 means none is wanted. At least one pixel remains,
  // even for an empty window.
  Width = std::max(1, WantedWidth ? WantedWidth : static_cast<int>(width * ratio));
  Height = std::max(1, WantedHeight ? WantedHeight : static_cast<int>(height * ratio));
}

// Width and Height follow only with the next Measure.
void ScreenState::ResizeWindow(int width, int height) {
  if (context.Mode == GraphicsMode::Window) return SDL_SetWindowSize(context.Window, width, height);
  OffscreenWidth = width;
  OffscreenHeight = height;
}

void ScreenState::SwitchFullScreen() {
  if (context.Mode != GraphicsMode::Window) return;
  bool isFull = SDL_GetWindowFlags(context.Window) & SDL_WINDOW_FULLSCREEN;
  int x = 0, y = 0;
  SDL_GetGlobalMouseState(&x, &y);
  SDL_SetWindowFullscreen(context.Window, isFull ? 0 : SDL_WINDOW_FULLSCREEN_DESKTOP);
  SDL_WarpMouseGlobal(x, y);  // or the mouse keeps its place in the window and leaps with that
}

void ScreenState::Apply() const {
  bool waits = WaitsForDisplay && context.Mode == GraphicsMode::Window;
  if (context.Mode == GraphicsMode::Window) {
    SDL_GL_SetSwapInterval(waits ? 1 : 0);
    KeepsAwake ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();
  }
  // A little early where the display sets the pace, so that no frame misses its turn.
  constexpr double early = 0.97;
  // At 60 frames a second the interval is 16.7 ms, or 16.2 ms while waiting for the display. A
  // FrameRate of 0 sets an interval of 0.
  SetFrameInterval(FrameRate > 0 ? (waits ? early : 1) / FrameRate : 0);
}

// Empty without graphics. Where frames are left out, the parts catch up first, because DrawFrame
// relies on what they skipped.
std::optional<Picture> LastFrame() {
  if (!Graphics::IsOn()) return {};
  if (!Graphics::DrawsEachFrame()) {
    for (auto catchUp : CatchUps()) catchUp();
    DrawFrame();
  }
  return Graphics::ScreenPicture().Read();
}

}  // namespace engine::detail
