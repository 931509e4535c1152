#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace engine::detail {

// 8 bits a channel, red first, the top row first, colours not multiplied by alpha.
struct Pixels {
  int Width = 0;
  int Height = 0;
  std::vector<uint8_t> Data;
};

// None and an error line for a broken file. White rows can be added below.
std::optional<Pixels> ReadPng(const std::string& file, int whiteRows = 0);
// From its bytes; `name` is for the log.
std::optional<Pixels> DecodePng(std::string_view bytes, const std::string& name);
// Without the alpha.
bool WritePng(const std::string& file, const Pixels& pixels);

}  // namespace engine::detail
