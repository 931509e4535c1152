#pragma once
#include <unordered_map>

#include "engine/fwd.h"
#include "game/puppet/assets/RackSupply.h"

namespace Corvane::Core3d {

// Keeps what it has taken out of bundles, by file name: the component T of their template. Only the first who asks for
// a name starts a download; failures are not kept. It lives in a rack, and so as long as the dresser.
template <class T, class Asset = engine::SceneObject>
class AssetBundleCache {
public:
  // What follows the file name in the name of the bundle.
  const std::string Prefix;

  explicit AssetBundleCache(Dresser::Folder folder, std::string prefix = "")
      : Prefix(std::move(prefix)), _folder(folder) {}

  bool Cached(const std::string& key) const { return _cache.contains(key); }
  engine::Ref<T> Pickup(const std::string& key) const {
    auto found = _cache.find(key);
    return found == _cache.end() ? engine::Ref<T>() : found->second;
  }

  // Answers inside the call when it has it.
  void Request(const std::string& fileName, const std::string& assetName, LoadCallback<T> action) {
    if (engine::Ref<T> cached = Pickup(fileName)) return action("", cached);
    if (RegisterExecutes(fileName, std::move(action))) Download(fileName, assetName);
  }

  // Those who wait are never called; what is on its way is kept when it arrives.
  void Clear() {
    _cache.clear();
    _excute.clear();
  }

private:
  // True for the first who waits.
  bool RegisterExecutes(const std::string& key, LoadCallback<T> complete) {
    auto [waiting, isFirst] = _excute.try_emplace(key);
    waiting->second.push_back(std::move(complete));
    return isFirst;
  }

  void Download(const std::string& fileName, const std::string& assetName) {
    auto take = [=, this](const std::string& error, const engine::Ref<Asset>& asset) {
      engine::Ref<T> data;
      if constexpr (std::is_same_v<T, Asset>) {
        data = asset;
      } else if (asset) {
        data = asset->template Get<T>();
      }
      Execute(fileName, data || !error.empty() ? error : NullError(fileName), data);
    };
    FetchForRack<Asset>(_folder, fileName + Prefix, assetName, take);
  }

  void Execute(const std::string& key, const std::string& error, const engine::Ref<T>& data) {
    if (data) _cache.try_emplace(key, data);
    // Out of the map first: who is told of a failure may ask again.
    auto waiting = _excute.extract(key);
    if (waiting.empty()) return;
    for (const LoadCallback<T>& complete : waiting.mapped()) {
      try {
        complete(error, data);
      } catch (const std::exception& failure) {  // of one caller; the others still get their answer
        engine::Log::Error(key + ": " + failure.what());
      }
    }
  }

  const Dresser::Folder _folder;
  std::unordered_map<std::string, engine::Ref<T>> _cache;
  std::unordered_map<std::string, std::vector<LoadCallback<T>>> _excute;
};

using AnimationClipCache = AssetBundleCache<engine::Clip, engine::Clip>;

}  // namespace Corvane::Core3d
