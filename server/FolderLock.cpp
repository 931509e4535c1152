/*
 * Holds an exclusive flock on a file in the folder for the life of the object, so the system
 * releases it even if the process crashes.
 */
#include "server/FolderLock.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <chrono>
#include <filesystem>
#include <stdexcept>
#include <thread>

namespace server {

namespace {

constexpr std::chrono::milliseconds Pause(20);
constexpr std::chrono::seconds Patience(1);

bool Take(int file) {
  auto end = std::chrono::steady_clock::now() + Patience;
  while (flock(file, LOCK_EX | LOCK_NB) != 0) {
    // Only a lock held elsewhere is worth another try.
    if (errno != EWOULDBLOCK || std::chrono::steady_clock::now() > end) return false;
    std::this_thread::sleep_for(Pause);
  }
  return true;
}

}  // namespace

FolderLock::FolderLock(const std::string& folder) {
  std::error_code ignored;
  std::filesystem::create_directories(folder, ignored);
  // Without O_CLOEXEC a program started from here could keep the lock.
  _file = open((folder + "/lock").c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0600);
  if (_file < 0) throw std::runtime_error("cannot write to " + folder);
  if (Take(_file)) return;
  // The destructor does not run after a throwing constructor.
  close(_file);
  throw std::runtime_error("another game server uses " + folder);
}

FolderLock::~FolderLock() { close(_file); }

}  // namespace server
