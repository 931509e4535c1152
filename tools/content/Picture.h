#pragma once
#include <cstdint>
#include <filesystem>
#include <utility>
#include <vector>

namespace content {

// 8 bits a channel, red first, the top row first, colours not multiplied by alpha.
struct Picture {
  int Width = 0;
  int Height = 0;
  std::vector<uint8_t> Pixels;

  Picture() = default;
  Picture(int width, int height) : Width(width), Height(height), Pixels(4u * width * height) {}
  uint8_t* At(int x, int y) { return &Pixels[4 * (size_t(y) * Width + x)]; }
  const uint8_t* At(int x, int y) const { return &Pixels[4 * (size_t(y) * Width + x)]; }
};

// All throw with the reason.
Picture ReadPng(const std::filesystem::path& path);
void WritePng(const std::filesystem::path& path, const Picture& picture);
// Somewhat larger, and read several times as fast.
void WriteQuickPng(const std::filesystem::path& path, const Picture& picture);
// Width and height alone, from the head of the file.
std::pair<int, int> SizeOfPng(const std::filesystem::path& path);

// Gives transparent pixels the colour of the visible ones beside them: smooth scaling mixes neighbours, and the black
// that lies under transparent pixels would show as a dark rim.
void SpreadColors(Picture& picture);

// Copies a picture to (x, y) of a larger one and repeats its edge `padding` pixels further on each side.
void Place(const Picture& picture, Picture& page, int x, int y, int padding);

}  // namespace content
