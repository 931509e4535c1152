/*
 * Stores downloads in one folder under their hash, a bundle as an unpacked folder and anything
 * else as a file. Keep checks the bytes and hands them to Store, which reserves room, writes, and
 * gives the room back on failure. If storage is full, Keep removes what the index does not name
 * and tries once more. Writers share one lock that Clean and RemoveOld take alone, while a second
 * lock guards the byte count.
 */
#include "engine/assets/AssetCache.h"

#include <unistd.h>

#include <atomic>
#include <filesystem>
#include <set>

#include "engine/assets/AssetPack.h"
#include "engine/files/Files.h"
#include "engine/files/ParseError.h"
#include "engine/files/Sha256.h"

namespace engine::detail {

namespace {

namespace fs = std::filesystem;

constexpr int64_t DeviceReserve = 16 << 20;  // for preferences and all else that must still be saved
constexpr size_t HashLength = 64;
constexpr const char* Unfinished = ".new";

std::vector<fs::path> FilesIn(const fs::path& folder) {
  std::vector<fs::path> files;
  std::error_code error;
  for (fs::directory_iterator file(folder, error), end; !error && file != end; file.increment(error)) {
    files.push_back(file->path());
  }
  return files;
}

int64_t SizeOf(const fs::path& path) {
  std::error_code error;
  if (!fs::is_directory(path, error)) return static_cast<int64_t>(fs::file_size(path, error));
  int64_t size = 0;
  for (const fs::path& file : FilesIn(path)) size += SizeOf(file);
  return size;
}

}  // namespace

AssetCache::AssetCache(std::string folder) : _folder(std::move(folder)) {
  std::error_code ignored;
  MakeFolder(_folder);
  for (const fs::path& file : FilesIn(_folder)) {
    if (file.extension() == Unfinished) fs::remove_all(file, ignored);  // left by a crash
  }
}

void AssetCache::SetSizeLimit(int64_t bytes) {
  std::lock_guard lock(_mutex);
  // Measured only when a limit replaces none; from one limit to another the running count goes on.
  if (bytes > 0 && _sizeLimit == 0) _used = SizeOf(_folder);
  _sizeLimit = bytes;
}

std::string AssetCache::PathOf(const AssetEntry& entry) const {
  return _folder + "/" + entry.Hash + (entry.Kind == AssetKind::Bundle ? ".bundle" : "");
}

bool AssetCache::Has(const AssetEntry& entry) const {
  std::error_code ignored;
  return fs::exists(PathOf(entry), ignored);
}

AssetError AssetCache::Keep(const AssetEntry& entry, const std::string& bytes,
                            const std::shared_ptr<const AssetIndex>& index) {
  // The size is compared first, so a download of the wrong length is refused without hashing it.
  if (static_cast<int64_t>(bytes.size()) != entry.Size || Sha256(bytes) != entry.Hash) {
    return {AssetError::Broken, "the download is not what the index says"};
  }
  AssetError error = Store(entry, bytes);
  if (error.Code != AssetError::StorageFull) return error;
  RemoveOld(index);
  return Store(entry, bytes);
}

AssetError AssetCache::Store(const AssetEntry& entry, const std::string& bytes) {
  // Reserved before writing, so that writers on several threads cannot pass the limit together.
  // Each way out that fails has to free it again.
  if (!Reserve(entry.Size)) return {AssetError::StorageFull, "no room for " + std::to_string(entry.Size) + " bytes"};
  try {
    if (Write(entry, bytes)) return {};
  } catch (const ParseError& error) {
    Free(entry.Size);
    return {AssetError::Broken, error.what()};
  }
  Free(entry.Size);
  // Looks at the device once more, since others may have filled it during the write. StorageFull
  // makes Keep clear old files and retry; Unwritable does not.
  return {HasDeviceRoom(entry.Size) ? AssetError::Unwritable : AssetError::StorageFull, "the file cannot be written"};
}

bool AssetCache::Write(const AssetEntry& entry, const std::string& bytes) {
  std::shared_lock lock(_files);
  std::string path = PathOf(entry);
  return entry.Kind == AssetKind::Bundle ? Unpack(path, bytes) : WritePrivate(path, bytes);
}

bool AssetCache::Unpack(const std::string& path, const std::string& bytes) {
  std::vector<PackedFile> files = ReadPack(bytes);
  // Two bundles of the same content may arrive at once.
  static std::atomic<int> count;
  // The counter gives each call a folder of its own, such as "<hash>.bundle.3.new". Its ending
  // lets the constructor find it if the process dies before the rename.
  std::string fresh = path + "." + std::to_string(++count) + Unfinished;
  std::error_code error = MakeFolder(fresh), ignored;
  for (const PackedFile& file : files) {
    if (error || !WritePrivate(fresh + "/" + file.Name, file.Content)) {
      fs::remove_all(fresh, ignored);
      return false;
    }
  }
  fs::rename(fresh, path, error);
  if (error) fs::remove_all(fresh, ignored);
  // A rename onto a folder that holds files fails. If another thread has put the same bundle there
  // first, that counts as success.
  return !error || fs::exists(path, ignored);
}

bool AssetCache::Clean() {
  // _files comes before _mutex here and in RemoveOld; the opposite order in one of them could lock
  // both up.
  std::unique_lock files(_files);
  std::lock_guard lock(_mutex);
  bool isClean = true;
  for (const fs::path& file : FilesIn(_folder)) {
    std::error_code error;
    fs::remove_all(file, error);
    isClean = isClean && !error;
  }
  // The folder of somebody else may look empty.
  const bool isOurs = !MakeFolder(_folder) && access(_folder.c_str(), R_OK | W_OK | X_OK) == 0;
  if (!isClean || !isOurs) isClean = BeginAnew();
  // Counted anew from the disk, since some files may have resisted and BeginAnew may have changed
  // the folder.
  _used = SizeOf(_folder);
  return isClean;
}

// What belongs to somebody else can be neither read nor deleted, and would stand in the way of every new download.
bool AssetCache::BeginAnew() {
  std::error_code error;
  std::string aside = _folder + ".old";
  while (fs::exists(aside, error)) aside += "_";
  // Renaming within the same parent needs rights to the parent, not to what the folder holds.
  fs::rename(_folder, aside, error);
  return !error && !MakeFolder(_folder);
}

bool AssetCache::Reserve(int64_t bytes) {
  if (!HasDeviceRoom(bytes)) return false;
  std::lock_guard lock(_mutex);
  // With a limit of 100 and 90 in use, 20 more are refused, while 10 just fit.
  if (_sizeLimit > 0 && _used + bytes > _sizeLimit) return false;
  _used += bytes;
  return true;
}

void AssetCache::Free(int64_t bytes) {
  std::lock_guard lock(_mutex);
  _used -= bytes;
}

bool AssetCache::HasDeviceRoom(int64_t bytes) const {
  std::error_code error;
  fs::space_info space = fs::space(_folder, error);
  // If the device does not tell its space, room is assumed and the write itself decides.
  return error || space.available > static_cast<uintmax_t>(bytes + DeviceReserve);
}

void AssetCache::RemoveOld(const std::shared_ptr<const AssetIndex>& index) {
  std::unique_lock files(_files);
  std::lock_guard lock(_mutex);
  // A second call with the same index has nothing new to remove. Holding the pointer also keeps a
  // later index from getting the same address and being taken for this one.
  if (std::exchange(_spared, index) == index) return;
  std::set<std::string_view> named;
  for (const AssetEntry& entry : index->Entries()) named.insert(entry.Hash);
  for (const fs::path& file : FilesIn(_folder)) {
    // The first 64 characters are the hash, so a bundle's folder matches despite its ending.
    if (named.contains(file.filename().string().substr(0, HashLength))) continue;
    std::error_code ignored;
    // Measured before the removal, as nothing is left to measure after it.
    _used -= SizeOf(file);
    fs::remove_all(file, ignored);
  }
}

}  // namespace engine::detail
