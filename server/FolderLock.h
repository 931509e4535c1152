#pragma once
#include <string>

namespace server {

// Keeps a second server out of a folder, whose files would overwrite each other.
class FolderLock {
public:
  // Makes the folder. Waits a moment for a server that is just ending, then throws std::runtime_error.
  explicit FolderLock(const std::string& folder);
  FolderLock(const FolderLock&) = delete;
  FolderLock& operator=(const FolderLock&) = delete;
  ~FolderLock();

private:
  int _file;
};

}  // namespace server
