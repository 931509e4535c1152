#include "engine/files/Files.h"

#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>

#include <cerrno>
#include <cstring>
#include <filesystem>

#include "engine/files/Log.h"

namespace engine {

namespace {

namespace fs = std::filesystem;

class Descriptor {
public:
  explicit Descriptor(int number) : _number(number) {}
  Descriptor(const Descriptor&) = delete;
  Descriptor& operator=(const Descriptor&) = delete;
  ~Descriptor() {
    if (_number >= 0) close(_number);
  }
  operator int() const { return _number; }

private:
  int _number;
};

bool WriteAll(int file, std::string_view bytes) {
  while (!bytes.empty()) {
    ssize_t count = write(file, bytes.data(), bytes.size());
    if (count < 0 && errno == EINTR) continue;
    if (count < 0) return false;
    bytes.remove_prefix(count);
  }
  return true;
}

void SyncFolder(const std::string& path) {
  Descriptor folder(open(fs::path(path).parent_path().c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC));
  if (folder >= 0) fsync(folder);
}

bool Replace(const std::string& path, std::string_view bytes, bool isPrivate) {
  std::error_code ignored;
  fs::create_directories(fs::path(path).parent_path(), ignored);
  // The number of this thread keeps writers of one file apart, of other processes too.
  std::string fresh = path + "." + std::to_string(gettid()) + ".new";
  bool isWritten = false;
  {
    Descriptor file(open(fresh.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, isPrivate ? 0600 : 0644));
    isWritten = file >= 0 && WriteAll(file, bytes) && (!isPrivate || fsync(file) == 0);
  }
  if (isWritten && rename(fresh.c_str(), path.c_str()) == 0) {
    if (isPrivate) SyncFolder(path);
    return true;
  }
  std::string reason = std::strerror(errno);
  unlink(fresh.c_str());
  Log::Error("cannot write " + path + ": " + reason);
  return false;
}

bool IsInside(const fs::path& path, const fs::path& root) {
  auto [rest, ignored] = std::mismatch(root.begin(), root.end(), path.begin(), path.end());
  return rest == root.end();
}

}  // namespace

std::optional<std::string> ReadText(const std::string& path) {
  std::optional<std::string> text = ReadBytes(path);
  if (text && text->starts_with("\xEF\xBB\xBF")) text->erase(0, 3);
  return text;
}

std::optional<std::string> ReadBytes(const std::string& path) {
  Descriptor file(open(path.c_str(), O_RDONLY | O_CLOEXEC));
  struct stat info;
  if (file < 0 || fstat(file, &info) != 0 || !S_ISREG(info.st_mode)) return {};
  std::string content(info.st_size, 0);
  size_t filled = 0;
  while (filled < content.size()) {
    ssize_t count = read(file, content.data() + filled, content.size() - filled);
    if (count < 0 && errno == EINTR) continue;
    if (count < 0) return {};
    if (count == 0) break;
    filled += count;
  }
  content.resize(filled);
  return content;
}

bool WriteText(const std::string& path, std::string_view text) { return WriteBytes(path, text); }
bool WriteBytes(const std::string& path, std::string_view bytes) { return Replace(path, bytes, false); }
bool WritePrivate(const std::string& path, std::string_view text) { return Replace(path, text, true); }

bool FileExists(const std::string& path) {
  std::error_code ignored;
  return fs::is_regular_file(path, ignored);
}

std::optional<std::string> SafePath(const std::string& root, std::string_view name) {
  if (name.empty() || name.front() == '/') return {};
  if (name.find_first_of(std::string_view("\\\0", 2)) != name.npos) return {};
  std::error_code error;
  fs::path path = root;
  for (const fs::path& part : fs::path(name)) {
    if (part == "..") return {};
    path /= part;
    // A link to what does not exist yet would be followed when the file is written.
    if (!fs::is_symlink(path, error)) continue;
    fs::path target = fs::canonical(path, error);
    if (error || !IsInside(target, fs::canonical(root, error)) || error) return {};
  }
  return path.string();
}

}  // namespace engine
