#pragma once
#include <filesystem>
#include <fstream>
#include <sstream>
#include <string>

namespace content {

// Empty when there is no such file.
inline std::string ReadFile(const std::filesystem::path& path) {
  std::ostringstream text;
  text << std::ifstream(path, std::ios::binary).rdbuf();
  return std::move(text).str();
}

}  // namespace content
