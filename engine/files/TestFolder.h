#pragma once
#include <stdlib.h>

#include <filesystem>
#include <string>

namespace engine {

// For pictures that people look at: beside the program. ./test gives each process a folder of its own, and then brings
// them there.
inline std::string ShotFolder() {
  const char* own = std::getenv("TEST_TMPDIR");
  std::filesystem::path folder = own ? own : std::filesystem::read_symlink("/proc/self/exe").parent_path();
  folder /= "shots";
  std::filesystem::create_directories(folder);
  return folder;
}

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
