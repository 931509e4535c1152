/*
 * Shares local bundles by counting their users, and reads sounds as plain bytes. LoadAssetBundle
 * counts the caller at once, then answers from the map or joins the one load that runs for that
 * name. Finish stores the bundle and tells all who wait; UnloadAsset takes one use back, and the
 * last destroys the bundle.
 */
#include "game/puppet/assets/LocalResources.h"

#include "engine/assets/AssetKit.h"
#include "engine/files/Files.h"
#include "engine/files/Paths.h"
#include "game/core/LogUtility.h"
#include "game/core/StringExtensions.h"

namespace Corvane::Core3d {

namespace {

std::unique_ptr<LocalResources> instance;
// The constructor fixes the paths, so the next start needs a new object to follow another
// streaming folder.
const engine::App::OnShutdown resetResources([] { instance.reset(); });

}  // namespace

LocalResources& LocalResources::Instance() {
  if (!instance) instance.reset(new LocalResources());
  return *instance;
}

LocalResources::LocalResources()
    : _localSoundPath(engine::Paths::Streaming() + "/Sound/Android/"),
      _localAssetBundlePath("file://" + engine::Paths::Streaming() + "/AssetBundle/Android/") {}
LocalResources::~LocalResources() = default;

void LocalResources::LoadAssetBundle(const std::string& assetName,
                                     engine::CallbackOf<engine::Ref<engine::Bundle>> onComplete) {
  // Taken before the early return below, so even a call that is answered from the map uses up the
  // special path.
  std::string base = std::exchange(_nextLocalAssetBundlePath, "");
  if (base.empty()) base = _localAssetBundlePath;
  std::string name = StringExtensions::ToLower(assetName);
  AssetBundleWithReference& entry = _assetBundleDict[name];
  entry.ReferenceCount++;
  if (entry.AssetBundle) return onComplete(entry.AssetBundle);
  // A new load needs a new subject, as the old one has already delivered its result.
  if (!entry.Loading) entry.Arrived = {};
  entry.Arrived.Subscribe(engine::App::Owner(),
                          [onComplete](const engine::Ref<engine::Bundle>& bundle) { onComplete(bundle); });
  // Later callers have subscribed above and wait for the load that runs.
  if (std::exchange(entry.Loading, true)) return;
  auto finish = [name](const engine::Ref<engine::Bundle>& bundle) { Instance().Finish(name, bundle); };
  engine::AssetKit::LoadLocalBundle(base + name, {engine::App::Owner(), finish});
}

void LocalResources::Finish(const std::string& name, const engine::Ref<engine::Bundle>& bundle) {
  AssetBundleWithReference& entry = _assetBundleDict[name];
  // A subscriber may load or unload again and so replace or erase the entry, hence the copy.
  auto arrived = entry.Arrived;  // copies share their subscribers
  entry.Loading = false;
  if (!bundle) {
    LogUtility::LogWarning(name + " is not found.");
    entry.ReferenceCount = 0;
  } else if (entry.ReferenceCount > 0) {  // else all have let go of it meanwhile
    entry.AssetBundle = bundle;
  }
  arrived.Set(bundle);
}

LocalResources& LocalResources::SetNextAssetBundlePath(const std::string& path) {
  _nextLocalAssetBundlePath = path;
  return *this;
}

bool LocalResources::UnloadAsset(const std::string& assetName) {
  auto found = _assetBundleDict.find(StringExtensions::ToLower(assetName));
  if (found == _assetBundleDict.end() || found->second.ReferenceCount == 0) return false;
  // After two loads the count is 2: the first unload leaves 1 and returns false, the second
  // reaches 0, destroys the bundle and returns true.
  if (--found->second.ReferenceCount > 0) return false;
  engine::Destroy(std::exchange(found->second.AssetBundle, {}));
  return true;
}

void LocalResources::UnloadAllAssets() {
  std::erase_if(_assetBundleDict, [](const auto& named) {
    const AssetBundleWithReference& entry = named.second;
    if (entry.AssetBundle) {
      entry.AssetBundle->DestroyAssets();
      engine::Destroy(entry.AssetBundle);
    }
    // An entry that is loading keeps its count, so that Finish stores the bundle.
    return !entry.Loading;  // whoever waits for it still gets it
  });
}

engine::Stream<std::string> LocalResources::LoadSound(const std::string& soundFileName) {
  std::string path = GetSoundStoragePath(soundFileName);
  // Read off the main thread. The filter drops a missing file, so the last step always has bytes
  // to unwrap.
  return engine::RunOnWorker([path] { return engine::ReadBytes(path); })
      .Where([soundFileName](const std::optional<std::string>& bytes) {
        if (!bytes) LogUtility::LogWarning("not found '" + soundFileName + "' in local.\nthere is no such file");
        return bytes.has_value();
      })
      .Select([](const std::optional<std::string>& bytes) { return *bytes; });
}

std::string LocalResources::GetSoundStoragePath(const std::string& fileName) const {
  return engine::SafePath(_localSoundPath, fileName).value_or("");
}

}  // namespace Corvane::Core3d
