/*
 * Keeps the place that assets are being loaded from as one value for the whole process, which
 * scopes swap in and put back, and lets the users of a folder share one map of loaded assets.
 */
#include "engine/files/AssetPlace.h"

#include <utility>

namespace engine::detail {

namespace {

AssetPlace& Present() {
  static AssetPlace place;
  return place;
}

}  // namespace

const AssetPlace& AssetPlace::Current() { return Present(); }

const std::string& AssetPlace::Folder() const {
  static const std::string content;
  return Folders ? (*Folders)[Index] : content;
}

AssetPlaceScope::AssetPlaceScope(AssetPlace place) : _outer(std::exchange(Present(), std::move(place))) {}
AssetPlaceScope::~AssetPlaceScope() { Present() = std::move(_outer); }

std::shared_ptr<KnownAssets> KnownAssetsOf(const std::string& folder) {
  static auto* content = new std::shared_ptr<KnownAssets>(std::make_shared<KnownAssets>());
  static auto* bundles = new std::map<std::string, std::weak_ptr<KnownAssets>>();
  if (folder.empty()) return *content;
  std::shared_ptr<KnownAssets> known = (*bundles)[folder].lock();
  if (!known) {
    // Also drops the empty entry that the lookup above has just made; the next line enters the
    // folder again.
    std::erase_if(*bundles, [](auto& entry) { return entry.second.expired(); });
    (*bundles)[folder] = known = std::make_shared<KnownAssets>();
  }
  return known;
}

}  // namespace engine::detail
