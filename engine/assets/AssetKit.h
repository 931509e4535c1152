#pragma once
#include <cstdint>
#include <functional>
#include <string>
#include <vector>

#include "engine/assets/AssetError.h"
#include "engine/assets/AssetIndex.h"
#include "engine/files/Log.h"
#include "engine/stream/Stream.h"

namespace engine {

class AssetKitSettings;

// A bundle that no index names.
struct BundleAddress {
  std::string Url;
  uint32_t Version = 0;
  uint32_t Crc = 0;  // CRC-32 of the download
};

// Downloadable content: an index on a server tells what there is, a cache on this device keeps what was loaded. Names
// are those of the index, whatever their letter case. Each callback comes exactly once, in a later frame.
class AssetKit {
public:
  using Names = std::vector<std::string>;
  using Done = CallbackOf<const AssetError&>;
  using BundleDone = CallbackOf<Ref<Bundle>, const AssetError&>;
  using BytesDone = CallbackOf<const std::string&, const AssetError&>;
  using NameDone = CallbackOf<const std::string&, const AssetError&>;
  using Progress = CallbackOf<int64_t, int64_t>;  // bytes that have arrived, and all that are to come

  AssetKit() = delete;

  // The kit sets itself up in the next frame with the settings that `choose` gives then, and updates the index.
  static void SetBeforeSetUp(std::function<Ref<AssetKitSettings>()> choose);
  // `reset` forgets the index. What was downloaded stays.
  static void SetUp(const Ref<AssetKitSettings>& settings, bool reset);
  // Whether there is an index.
  static bool IsReady();
  // Of the kit's own lines.
  static void SetLogFilter(LogLevel level);
  // While there is no index at all the kit goes on trying after a failure.
  static void UpdateDatabase(Done done, bool reset);

  static bool HasBundle(const std::string& name);
  static bool HasResource(const std::string& name);
  static Names BundleNames();
  static Names ResourceNames();
  static Names BundleNamesByTags(const Names& tags, bool withDependencies);
  static Names ResourceNamesByTags(const Names& tags);
  // "" for an unknown name.
  static std::string ResourceUrl(const std::string& name);
  // Where the resource lies once it is cached, "" for an unknown name.
  static std::string CachePath(const std::string& name);
  // In their newest version.
  static bool IsBundleCached(const std::string& name);
  static bool IsResourceCached(const std::string& name);
  // These two on any thread.
  static int64_t BytesToLoad(const Names& bundles, const Names& resources);
  static bool CleanCache();

  // From the cache or the server, with the bundles that it needs. It stays loaded until it is unloaded.
  static void LoadBundle(const std::string& name, BundleDone done, Progress progress = {});
  // All references to the bundle become null, what was taken from it stays. False when it was not loaded.
  static bool UnloadBundle(const std::string& name);
  // A bundle that is not one of the loaded ones: it lives as long as somebody holds it.
  static void OpenBundle(const std::string& name, BundleDone done, Progress progress = {});
  // A folder below the streaming folder, by its path or as "file://…"; none when it is missing.
  static void LoadLocalBundle(const std::string& path, CallbackOf<Ref<Bundle>> done);
  // These two need no set-up. None for a bundle that has not been kept; it lives as long as somebody holds it.
  static Ref<Bundle> OpenCached(const BundleAddress& address);
  // Checks what the caller has downloaded and takes it into the cache.
  static Stream<AssetError> Keep(const BundleAddress& address, std::string bytes);
  // `fromCache` false downloads it anew.
  static void LoadResource(const std::string& name, BytesDone done, bool fromCache = true, Progress progress = {});
  // Into the cache. `each` speaks for every name, then `done`; for an empty list it never comes.
  static void PreDownload(AssetKind kind, const Names& names, NameDone each, Callback done);
};

}  // namespace engine
