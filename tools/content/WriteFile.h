#pragma once
#include <filesystem>
#include <fstream>
#include <stdexcept>
#include <string_view>

namespace content {

// Throws with the name of the file.
inline void WriteFile(const std::filesystem::path& path, std::string_view bytes) {
  std::ofstream file(path, std::ios::binary);
  if (!(file << bytes).flush()) throw std::runtime_error("cannot write " + path.string());
}

}  // namespace content
