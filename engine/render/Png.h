#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace engine::detail {

// 8 bits a channel, red first, the top row first, colours not multiplied by alpha.
struct Picture {
  int Width = 0;
  int Height = 0;
  std::vector<uint8_t> Data;

  Picture() = default;
  Picture(int width, int height) : Picture(width, height, std::vector<uint8_t>(size_t{4} * width * height)) {}
  Picture(int width, int height, std::vector<uint8_t> data) : Width(width), Height(height), Data(std::move(data)) {}
  uint8_t* At(int x, int y) { return &Data[4 * (size_t(y) * Width + x)]; }
  const uint8_t* At(int x, int y) const { return &Data[4 * (size_t(y) * Width + x)]; }
};

// All throw std::runtime_error with the reason, and what writes names the file, too. White rows can be added below.
Picture ReadPng(const std::string& file, int whiteRows = 0);
Picture DecodePng(std::string_view bytes, int whiteRows = 0);
// Width and height, from the head of the file alone.
std::pair<int, int> SizeOfPng(const std::string& file);
void WritePng(const std::string& file, const Picture& picture);
// Somewhat larger, and read several times as fast.
void WriteQuickPng(const std::string& file, const Picture& picture);
// The same without the alpha.
void WriteOpaquePng(const std::string& file, const Picture& picture);

}  // namespace engine::detail
