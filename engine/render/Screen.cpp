/*
 * Gives the game its settings for size, pace and smoothness, all kept in the one ScreenState. The
 * setters bring values into range and store them first, then call Measure for sizes or Apply for
 * the window and main loop, which read what was stored.
 */
#include "engine/render/Screen.h"

#include "engine/render/Png.h"
#include "engine/render/ScreenState.h"

namespace engine::Screen {

using detail::ScreenState;

int Width() { return ScreenState::Get().Width; }
int Height() { return ScreenState::Get().Height; }
int NativeWidth() { return ScreenState::Get().NativeWidth; }
int NativeHeight() { return ScreenState::Get().NativeHeight; }
Rect SafeArea() { return {0, 0, static_cast<float>(Width()), static_cast<float>(Height())}; }

void SetResolution(int width, int height) {
  ScreenState& state = ScreenState::Get();
  // Below 0 becomes 0, which leaves the size to the ratio.
  state.WantedWidth = std::max(width, 0);
  state.WantedHeight = std::max(height, 0);
  state.Measure();
}

void SetResolutionRatio(float ratio) {
  // Set before the call below, which drops any fixed size and measures with the new ratio. Zero or
  // less counts as 1.
  ScreenState::Get().Ratio = ratio > 0 ? ratio : 1;
  SetResolution(0, 0);
}

bool KeepAwake() { return ScreenState::Get().KeepsAwake; }
void SetKeepAwake(bool keeps) {
  ScreenState::Get().KeepsAwake = keeps;
  ScreenState::Get().Apply();
}

void SetVSync(bool waits) {
  ScreenState::Get().WaitsForDisplay = waits;
  ScreenState::Get().Apply();
}

int TargetFrameRate() { return ScreenState::Get().FrameRate; }
void SetTargetFrameRate(int framesPerSecond) {
  ScreenState::Get().FrameRate = std::max(framesPerSecond, 0);
  ScreenState::Get().Apply();
}

int MultiSample() { return ScreenState::Get().Samples; }
void SetMultiSample(int samples) { ScreenState::Get().Samples = std::max(samples, 1); }

bool SavePng(const std::string& path) {
  std::optional<detail::Picture> picture = detail::LastFrame();
  if (!picture) return false;
  try {
    detail::WriteOpaquePng(path, *picture);
    return true;
  } catch (const std::runtime_error& error) {
    // A file that can't be written is logged and gives false instead of ending the game.
    Log::Error(error.what());
    return false;
  }
}

}  // namespace engine::Screen
