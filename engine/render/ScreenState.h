#pragma once
#include <optional>

namespace engine::detail {

struct Picture;

// The values behind Screen; the window's part of it is in Graphics.cpp.
struct ScreenState {
  static ScreenState& Get();
  // Takes the sizes from the window or, without one, from the options.
  void Measure();
  // Tells the window and the main loop.
  void Apply() const;
  // As a player would; without a window too.
  void ResizeWindow(int width, int height);
  // The window fills the display, or takes its size back.
  static void SwitchFullScreen();

  int Width = 0, Height = 0;
  int NativeWidth = 0, NativeHeight = 0;
  int WantedWidth = 0, WantedHeight = 0;
  float Ratio = 1;
  int OffscreenWidth = 0, OffscreenHeight = 0;  // 0 = as in the options
  bool KeepsAwake = false;
  bool WaitsForDisplay = true;
  int FrameRate = 60;
  int Samples = 1;
};

// None without graphics.
std::optional<Picture> LastFrame();

}  // namespace engine::detail
