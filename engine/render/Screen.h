#pragma once
#include <string>

#include "engine/math/Vectors.h"

// What the game is seen on. Sizes in pixels.
namespace engine::Screen {

int Width();
int Height();
// Those of the display.
int NativeWidth();
int NativeHeight();
// What the edges of the device leave free, from the bottom left.
Rect SafeArea();

// Draws at that size and stretches the picture over the window; the display keeps its mode. 0 = by the ratio.
void SetResolution(int width, int height);
// Follows the window, with that many pixels for each of its own along an edge. Above 1 only as far as a picture 4096
// wide or high.
void SetResolutionRatio(float ratio);

bool KeepAwake();
void SetKeepAwake(bool keeps);
// Waits for the display after each frame.
void SetVSync(bool waits);
// 0 = as many as there can be.
int TargetFrameRate();
void SetTargetFrameRate(int framesPerSecond);
// Samples a pixel for meshes: 1, 2, 4 or 8.
int MultiSample();
void SetMultiSample(int samples);

// The last frame; false without graphics or when the file can't be written.
bool SavePng(const std::string& path);

}  // namespace engine::Screen
