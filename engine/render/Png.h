#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace engine::detail {

// 8 bits a channel, red first, the top row first, colours not multiplied by alpha.
struct Pixels {
  int Width = 0;
  int Height = 0;
  std::vector<uint8_t> Data;
};

// None and an error line for a broken file, in all of these. White rows can be added below.
std::optional<Pixels> ReadPng(const std::string& file, int whiteRows = 0);
// Width and height, from the head of the file alone.
std::optional<std::pair<int, int>> SizeOfPng(const std::string& file);
// From its bytes; `name` is for the log.
std::optional<Pixels> DecodePng(std::string_view bytes, const std::string& name, int whiteRows = 0);
// Without the alpha.
bool WritePng(const std::string& file, const Pixels& pixels);

}  // namespace engine::detail
