/*
 * Reads and replaces whole files and keeps names from outside below a root. All writing goes
 * through Replace, which fills a new file beside the target and renames it over the old one, so a
 * reader sees either the old content or the new. ReadText and ReadBytes turn every read error into
 * none, while ReadKept throws for all but a missing file.
 */
#include "engine/files/Files.h"

#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>

#include <cerrno>
#include <cstring>
#include <filesystem>

#include "engine/files/KeptFile.h"
#include "engine/files/Log.h"

namespace engine {

namespace {

namespace fs = std::filesystem;

// Closes its file at the end of the scope. It cannot be copied, or the same number would be closed
// twice; a negative number stands for a failed open.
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
    // A signal came before anything was written, so the same bytes are tried again. A short write
    // is no error either: after 4 of 10 bytes the loop goes on with the other 6.
    if (count < 0 && errno == EINTR) continue;
    if (count < 0) return false;
    bytes.remove_prefix(count);
  }
  return true;
}

// A rename changes the folder, not the file, so the folder needs its own fsync to keep the new
// name through a power cut. Failure is ignored: the new file is in place already.
void SyncFolder(const std::string& path) {
  Descriptor folder(open(fs::path(path).parent_path().c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC));
  if (folder >= 0) fsync(folder);
}

bool Replace(const std::string& path, std::string_view bytes, bool isPrivate) {
  MakeFolder(fs::path(path).parent_path());
  // The number of this thread keeps writers of one file apart, of other processes too.
  std::string fresh = path + "." + std::to_string(gettid()) + ".new";
  bool isWritten = false;
  {
    unlink(fresh.c_str());  // left by a crash
    // O_EXCL refuses a name that exists, even as a link; without the unlink above, a leftover
    // would block this write.
    Descriptor file(open(fresh.c_str(), O_WRONLY | O_CREAT | O_EXCL | O_CLOEXEC, isPrivate ? 0600 : 0644));
    if (file >= 0) detail::LeaveToFolderOwner(file, path);
    // The private content must reach the disk before the rename, or a power cut could leave the
    // new name with incomplete content. The end of this block closes the file before it is
    // renamed.
    isWritten = file >= 0 && WriteAll(file, bytes) && (!isPrivate || fsync(file) == 0);
  }
  if (isWritten && rename(fresh.c_str(), path.c_str()) == 0) {
    if (isPrivate) SyncFolder(path);
    return true;
  }
  // Taken before the unlink, which may change errno.
  std::string reason = std::strerror(errno);
  unlink(fresh.c_str());
  Log::Error("cannot write " + path + ": " + reason);
  return false;
}

void DropByteOrderMark(std::string& text) {
  if (text.starts_with("\xEF\xBB\xBF")) text.erase(0, 3);
}

// 0, or the number of the system's error.
int Read(const std::string& path, std::string& content) {
  Descriptor file(open(path.c_str(), O_RDONLY | O_CLOEXEC));
  struct stat info;
  if (file < 0 || fstat(file, &info) != 0) return errno;
  // Only for a regular file does st_size tell how much there is to read.
  if (!S_ISREG(info.st_mode)) return S_ISDIR(info.st_mode) ? EISDIR : EINVAL;
  content.resize(info.st_size);
  size_t filled = 0;
  while (filled < content.size()) {
    ssize_t count = read(file, content.data() + filled, content.size() - filled);
    if (count < 0 && errno == EINTR) continue;
    if (count < 0) return errno;
    // The file has shrunk since its size was asked; the resize below cuts off the unfilled rest.
    if (count == 0) break;
    filled += count;
  }
  content.resize(filled);
  return 0;
}

bool IsInside(const fs::path& path, const fs::path& root) {
  // Compares whole path parts, not characters: /data/root2 is not inside /data/root, though the
  // text begins alike.
  auto [rest, ignored] = std::mismatch(root.begin(), root.end(), path.begin(), path.end());
  return rest == root.end();
}

}  // namespace

KeptFileError::KeptFileError(std::string path, const std::string& reason)
    : std::runtime_error(path + " " + reason), Path(std::move(path)) {}

std::optional<std::string> ReadKept(const std::string& path) {
  std::string text;
  std::error_code ignored;
  int error = Read(path, text);
  // A link to nowhere also gives ENOENT, but something stands at that path, so it is refused
  // instead of passing for a missing file.
  if (error == ENOENT && !fs::is_symlink(path, ignored)) return {};
  if (error != 0) throw KeptFileError(path, std::string("cannot be read and stays as it is: ") + std::strerror(error));
  DropByteOrderMark(text);
  return text;
}

// The text is completed under another name and then linked, so that the path appears with its
// whole content at once. If another maker was first, his file stays and the result is still true:
// it does not tell whose text is there.
bool MakeKept(const std::string& path, std::string_view text) {
  const std::string fresh = path + ".first";
  if (!WritePrivate(fresh, text)) return false;
  std::error_code isTaken, ignored;
  fs::create_hard_link(fresh, path, isTaken);  // it never replaces another's file
  fs::remove(fresh, ignored);
  return FileExists(path);
}

std::optional<std::string> ReadText(const std::string& path) {
  std::optional<std::string> text = ReadBytes(path);
  if (text) DropByteOrderMark(*text);
  return text;
}

std::optional<std::string> ReadBytes(const std::string& path) {
  std::string content;
  if (Read(path, content) != 0) return {};
  return content;
}

bool WriteText(const std::string& path, std::string_view text) { return WriteBytes(path, text); }
bool WriteBytes(const std::string& path, std::string_view bytes) { return Replace(path, bytes, false); }
bool WritePrivate(const std::string& path, std::string_view text) { return Replace(path, text, true); }

// Acts only for root in a folder of somebody else. A failure leaves a usable file, hence a mere
// warning.
void detail::LeaveToFolderOwner(int file, const std::string& path) {
  struct stat folder;
  std::string parent = fs::path(path).parent_path();
  if (geteuid() != 0 || stat(parent.empty() ? "." : parent.c_str(), &folder) != 0 || folder.st_uid == 0) return;
  if (fchown(file, folder.st_uid, folder.st_gid) != 0) Log::Warning(path + " belongs to root");
}

std::error_code MakeFolder(const std::string& path) {
  std::error_code error;
  if (fs::is_directory(path, error)) return {};
  fs::path parent = fs::path(path).parent_path();
  // Upper folders come first, so each new one takes its owner from a parent that already has the
  // right one.
  if (!parent.empty() && (error = MakeFolder(parent))) return error;
  if (!fs::create_directory(path, error)) return error;  // or another has just made it
  Descriptor folder(open(path.c_str(), O_RDONLY | O_DIRECTORY | O_NOFOLLOW | O_CLOEXEC));
  if (folder >= 0) detail::LeaveToFolderOwner(folder, path);
  return {};
}

bool FileExists(const std::string& path) {
  std::error_code ignored;
  return fs::is_regular_file(path, ignored);
}

std::optional<std::string> SafePath(const std::string& root, std::string_view name) {
  if (name.empty() || name.front() == '/') return {};
  // The length 2 is given because the literal holds a zero byte, at which system calls would cut
  // the name short.
  if (name.find_first_of(std::string_view("\\\0", 2)) != name.npos) return {};
  std::error_code error;
  fs::path path = root;
  for (const fs::path& part : fs::path(name)) {
    // Only a whole part counts, so "a..b" passes, while "a/.." is refused although it would stay
    // below the root.
    if (part == "..") return {};
    path /= part;
    // A link to what does not exist yet would be followed when the file is written.
    if (!fs::is_symlink(path, error)) continue;
    fs::path target = fs::canonical(path, error);
    // The last test of the error is for canonical(root): when that fails it gives an empty path,
    // and everything would count as inside it.
    if (error || !IsInside(target, fs::canonical(root, error)) || error) return {};
  }
  return path.string();
}

}  // namespace engine
