/*
 * Fills a data folder with links to downloads that are kept once for all. SharedDownloads locks
 * the cache, stores what it lacks, removes what the index does not name and returns the paths;
 * InstallDownloads then links them. The lock ends with SharedDownloads, before the links are made.
 */
#include "tools/road/Downloads.h"

#include <sys/file.h>

#include <cstdio>
#include <filesystem>
#include <set>

#include "engine/assets/AssetCache.h"
#include "engine/files/Files.h"
#include "engine/files/Paths.h"

namespace {

namespace fs = std::filesystem;

std::vector<engine::AssetEntry> FirstDownloads(const engine::AssetIndex& index) {
  std::vector<engine::AssetEntry> entries = index.Entries();
  std::erase_if(entries, [](auto& entry) { return std::ranges::count(entry.Tags, "episode") > 0; });
  return entries;
}

// Brings the shared cache up to date and gives its files. Of processes that come at once the first does the work.
std::set<fs::path> SharedDownloads() {
  std::string source = engine::Paths::BuiltContent() + "/Assets/",
              folder = engine::Paths::BuiltContent() + "-downloads";
  // The lock file lies beside the folder, where the clearing below does not reach it. Closing it
  // on any way out, even by an exception, releases the lock.
  std::unique_ptr<FILE, int (*)(FILE*)> lock(std::fopen((folder + ".lock").c_str(), "we"), std::fclose);
  if (!lock || flock(fileno(lock.get()), LOCK_EX) != 0) throw std::runtime_error("cannot lock " + folder);
  engine::detail::AssetCache cache(folder);
  std::set<fs::path> files;
  for (auto& entry : FirstDownloads(engine::AssetIndex::Read(engine::ReadText(source + "index.csv").value_or("")))) {
    files.insert(cache.PathOf(entry));
    if (cache.Has(entry)) continue;
    engine::AssetError error = cache.Store(entry, engine::ReadBytes(source + entry.Address).value_or(""));
    if (error) throw std::runtime_error(entry.Name + ": " + error.Text());
  }
  // The listing is copied first, so that nothing is removed from a directory while it is being
  // walked.
  for (const fs::path& file : std::vector<fs::path>(fs::directory_iterator(folder), {})) {
    if (!files.contains(file)) fs::remove_all(file);
  }
  return files;
}

}  // namespace

void InstallDownloads(const std::string& dataPath) {
  fs::path folder = fs::path(dataPath) / "assets";
  fs::create_directories(folder);
  for (const fs::path& file : SharedDownloads()) {
    std::error_code isThere;
    // With an error code it does not throw, so a link from an earlier call can stay.
    fs::create_symlink(file, folder / file.filename(), isThere);
  }
}
