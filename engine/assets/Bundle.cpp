/*
 * Finds the assets of a folder by name. The constructor lists the files once, and PathOf searches
 * only that list, so a file added later is not found.
 */
#include "engine/assets/Bundle.h"

#include <algorithm>
#include <filesystem>

#include "engine/net/WebRequest.h"

namespace engine {

namespace {

namespace fs = std::filesystem;

// IgnoreCase only tells which comes first; two texts are the same when neither does.
bool IsSame(std::string_view a, std::string_view b) {
  IgnoreCase isLess;
  return !isLess(a, b) && !isLess(b, a);
}

std::vector<std::string> ReadPaths(const fs::path& folder) {
  std::vector<std::string> paths;
  std::error_code error;
  // With an error code the walk ends instead of throwing, so a folder that cannot be opened gives
  // an empty list.
  for (fs::recursive_directory_iterator file(folder, error), end; !error && file != end; file.increment(error)) {
    if (!file->is_regular_file(error)) continue;
    paths.push_back(file->path().lexically_relative(folder).replace_extension().generic_string());
  }
  // The system gives files in no fixed order; sorting makes PathOf choose the same one of several
  // matches each time.
  std::sort(paths.begin(), paths.end());
  return paths;
}

}  // namespace

// _paths is read from Folder(), which needs _folders, so _folders must stay declared before it.
Bundle::Bundle(std::string name, std::vector<std::string> folders)
    : _folders(std::make_shared<const std::vector<std::string>>(std::move(folders))), _paths(ReadPaths(Folder())) {
  SetName(std::move(name));
  for (const std::string& folder : *_folders) _known.push_back(detail::KnownAssetsOf(folder));
}

std::string Bundle::PathOf(std::string_view asset) const {
  auto find = [&](auto part) {
    return std::find_if(_paths.begin(), _paths.end(),
                        [&](const std::string& path) { return IsSame(part(path), asset); });
  };
  auto found = find([](std::string_view path) { return path; });
  // A full path wins over a bare file name: "face" finds "face" before "parts/face". Without a
  // slash, rfind gives npos, and npos + 1 is 0, so the whole path is compared.
  if (found == _paths.end()) found = find([](std::string_view path) { return path.substr(path.rfind('/') + 1); });
  return found == _paths.end() ? "" : *found;
}

void Bundle::DestroyAssets() {
  // The front is the bundle's own folder; assets of the bundles that it needs are left alone.
  for (auto& [key, asset] : detail::KnownAssets(*_known.front())) Destroy(asset);
}

}  // namespace engine
