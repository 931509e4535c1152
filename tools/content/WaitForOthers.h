#pragma once
#include <fcntl.h>
#include <sys/file.h>

#include <filesystem>

namespace content {

// Returns when no other process works in that folder, and keeps others out until this one ends.
inline void WaitForOthers(const std::filesystem::path& folder) {
  std::filesystem::create_directories(folder.parent_path());
  int file = open((folder.string() + ".lock").c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0600);
  if (file >= 0) flock(file, LOCK_EX);
}

}  // namespace content
