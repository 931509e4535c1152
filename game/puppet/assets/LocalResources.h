#pragma once
#include <map>
#include <string>

#include "engine/assets/Bundle.h"
#include "engine/stream/Routine.h"
#include "game/puppet/assets/fwd.h"

namespace Corvane::Core3d {

// Bundles and sounds that ship with the game, in the streaming folder. Who has loaded a bundle unloads it once: it
// stays for as long as somebody uses it. What is missing comes as none; names ignore case and never lead out of the
// folder.
class LocalResources {
public:
  static LocalResources& Instance();
  ~LocalResources();

  void LoadAssetBundle(const std::string& assetName, engine::CallbackOf<engine::Ref<engine::Bundle>> onComplete);
  template <class T>
  void LoadAsset(const std::string& assetBundleName, const std::string& assetName,
                 engine::CallbackOf<engine::Ref<T>> onComplete) {
    LoadAssetBundle(assetBundleName, {engine::App::Owner(), [=](const engine::Ref<engine::Bundle>& bundle) {
                                        onComplete(bundle ? bundle->Load<T>(assetName) : engine::Ref<T>());
                                      }});
  }
  // The asset that is named like its bundle.
  template <class T>
  void LoadAsset(const std::string& assetName, engine::CallbackOf<engine::Ref<T>> onComplete) {
    LoadAsset<T>(assetName, assetName, std::move(onComplete));
  }
  // T = a component of the template; for the routines of `owner`.
  template <class T>
  static engine::Routine LoadAssetAsync(engine::Component& owner, std::string assetBundleName, std::string assetName,
                                        engine::CallbackOf<engine::Ref<T>> onComplete);
  // Where the next bundle alone comes from, with a slash at the end.
  LocalResources& SetNextAssetBundlePath(const std::string& path);

  // True when that was the last use of the bundle.
  bool UnloadAsset(const std::string& assetName);
  // Together with all that was taken from them.
  void UnloadAllAssets();

  // The bytes of the file. The stream ends without them when it is missing.
  engine::Stream<std::string> LoadSound(const std::string& soundFileName);
  // "" for a name that leads elsewhere.
  std::string GetSoundStoragePath(const std::string& fileName) const;

private:
  struct AssetBundleWithReference {
    int ReferenceCount = 0;
    engine::Ref<engine::Bundle> AssetBundle;
    bool Loading = false;
    engine::ResultSubject<engine::Ref<engine::Bundle>> Arrived;  // of the load that runs
  };

  LocalResources();
  void Finish(const std::string& name, const engine::Ref<engine::Bundle>& bundle);

  const std::string _localSoundPath;
  const std::string _localAssetBundlePath;
  std::string _nextLocalAssetBundlePath;
  std::map<std::string, AssetBundleWithReference> _assetBundleDict;  // by the name in lower case
};

template <class T>
engine::Routine LocalResources::LoadAssetAsync(engine::Component& owner, std::string assetBundleName,
                                               std::string assetName, engine::CallbackOf<engine::Ref<T>> onComplete) {
  auto asset = std::make_shared<std::optional<engine::Ref<T>>>();
  engine::CallbackOf<engine::Ref<T>> keep(owner, [asset](const engine::Ref<T>& loaded) { *asset = loaded; });
  Instance().LoadAsset<T>(assetBundleName, assetName, keep);
  auto isLoaded = [asset] { return asset->has_value(); };
  co_await engine::Until(isLoaded);
  onComplete(**asset);
}

}  // namespace Corvane::Core3d
