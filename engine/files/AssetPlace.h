#pragma once
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/object/Object.h"

namespace engine::detail {

// Where the files of assets lie while one is being loaded: in the content, or in the folders of a bundle and of those
// that it needs. What a file names is looked for beside it, then in the other folders, and in the content at last.
struct AssetPlace {
  std::shared_ptr<const std::vector<std::string>> Folders;  // null: the content alone
  size_t Index = 0;                                         // of the folder that is being read
  bool IsOnly = false;                                      // the next search keeps to that folder

  static const AssetPlace& Current();
  // "" for the content.
  const std::string& Folder() const;
};

class AssetPlaceScope {
public:
  explicit AssetPlaceScope(AssetPlace place);
  ~AssetPlaceScope();
  AssetPlaceScope(const AssetPlaceScope&) = delete;
  AssetPlaceScope& operator=(const AssetPlaceScope&) = delete;

private:
  AssetPlace _outer;
};

// Runs `find` in each folder in turn until it finds something.
template <class F>
auto SearchFolders(F find) {
  AssetPlace from = AssetPlace::Current();
  if (!from.Folders) return find();
  auto findIn = [&](AssetPlace place) {
    AssetPlaceScope scope(std::move(place));
    return find();
  };
  auto found = findIn({from.Folders, from.Index});
  if (from.IsOnly) return found;
  for (size_t i = 0; !found && i < from.Folders->size(); i++) {
    if (i != from.Index) found = findIn({from.Folders, i});
  }
  return found ? found : findIn({});
}

// The loaded assets of a folder by type and path. They go when nobody holds the map any more; that of the content
// stays.
using KnownAssets = std::map<std::pair<std::string, std::string>, Ref<Asset>>;
std::shared_ptr<KnownAssets> KnownAssetsOf(const std::string& folder);

}  // namespace engine::detail
