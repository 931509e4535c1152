#pragma once
#include <stdlib.h>

#include <filesystem>
#include <string>

namespace engine {

// A folder for one test.
struct TestFolder {
  TestFolder() : Path((std::filesystem::temp_directory_path() / "test-XXXXXX").string()) {
    if (!mkdtemp(Path.data())) throw std::runtime_error("no folder for the test");
  }
  TestFolder(const TestFolder&) = delete;
  ~TestFolder() { std::filesystem::remove_all(Path); }

  std::string Path;
};

}  // namespace engine
