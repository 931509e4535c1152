/*
 * Keeps finished folders under names cut from hashes, so that a changed recipe leads to another
 * place. A caller takes a path from PathOf, asks Has whether it is filled and lets Make fill it.
 * Has renews the time by which RemoveOld judges.
 */
#include "tools/pictures/PictureCache.h"

#include "engine/files/Sha256.h"
#include "tools/content/WaitForOthers.h"

namespace fs = std::filesystem;

namespace pictures {

static fs::path CacheFolder() {
  if (const char* chosen = std::getenv("PICTURE_CACHE")) return fs::absolute(chosen);
  const char *caches = std::getenv("XDG_CACHE_HOME"), *home = std::getenv("HOME");
  return (caches ? caches : home ? fs::path(home) / ".cache" : fs::temp_directory_path()) / "lumiveil/pictures";
}

// In a folder of its own, since old ones are removed and the chosen one may hold other things.
PictureCache::PictureCache() : _folder(CacheFolder() / "entries") {
  fs::create_directories(_folder);
  content::WaitForOthers(_folder);
}

fs::path PictureCache::PathOf(const std::string& recipe) const {
  return _folder / engine::Sha256(recipe).substr(0, 24);
}

bool PictureCache::Has(const fs::path& entry) {
  if (!fs::exists(entry)) return false;
  fs::last_write_time(entry, fs::file_time_type::clock::now());
  return true;
}

void PictureCache::Make(const fs::path& entry, const std::function<void(const fs::path&)>& fill) {
  const fs::path part = entry.string() + ".part";
  // A run that broke off may have left a half-filled folder here.
  fs::remove_all(part);
  fs::create_directory(part);
  fill(part);
  // Reached only if the filling did not throw, so a failure leaves nothing under the final name.
  fs::rename(part, entry);
}

void PictureCache::RemoveOld() const {
  const auto limit = fs::file_time_type::clock::now() - std::chrono::weeks(2);
  // The list is complete before the first removal, so nothing vanishes under the iterator.
  for (const fs::path& entry : std::vector<fs::path>(fs::directory_iterator(_folder), {})) {
    if (fs::last_write_time(entry) < limit) fs::remove_all(entry);
  }
}

}  // namespace pictures
