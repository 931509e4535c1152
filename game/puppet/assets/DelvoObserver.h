#pragma once
#include "engine/app/App.h"
#include "engine/assets/AssetKit.h"
#include "engine/assets/AssetKitSettings.h"
#include "engine/assets/Bundle.h"
#include "game/puppet/assets/RackTypes.h"

namespace Corvane::Core3d {

// The racks' way to the asset kit.
class DelvoObserver {
public:
  // The bundle's name, bytes that have arrived, and all that are to come.
  using Progress = engine::CallbackOf<const std::string&, int64_t, int64_t>;

  // Wakeup asks for the index.
  bool AutoDbUpdate = true;
  // Bytes that Wakeup allows the cache; 0 leaves it to the settings.
  int64_t MaximumAvailableDiskSpace = 0;
  // Kept for whoever reads them. The kit's cache goes by its size alone.
  int ExpirationDelay = 0;
  bool AllowDeleted = true;
  bool EnableAssetDatabase = true;
  // Of the last Wakeup.
  engine::Ref<engine::AssetKitSettings> Settings;

  void SetParameter(bool autoDbUpdate, int64_t maximumAvailableDiskSpace, int expirationDelay, bool allowDeleted,
                    bool enableAssetDatabase) {
    AutoDbUpdate = autoDbUpdate;
    MaximumAvailableDiskSpace = maximumAvailableDiskSpace;
    ExpirationDelay = expirationDelay;
    AllowDeleted = allowDeleted;
    EnableAssetDatabase = enableAssetDatabase;
  }
  bool IsWakeup() const { return engine::AssetKit::IsReady(); }
  // For programs that have no asset connection. It calls back only when it has asked for the index.
  void Wakeup(const engine::Ref<engine::AssetKitSettings>& setting, ErrorCallback callback);

  // Takes one asset out of a bundle and lets go of the bundle. It always answers, in a later frame.
  template <class T>
  void LoadAssetBundle(const std::string& assetBundleName, const std::string& assetName, LoadCallback<T> callback,
                       Progress progress = {}) {
    auto take = [=](const engine::Ref<engine::Bundle>& bundle, const engine::AssetError& error) {
      if (error) return callback(error.Text(), {});
      engine::Ref<T> asset = bundle ? bundle->Load<T>(assetName) : engine::Ref<T>();
      callback(asset ? "" : "asset is null", asset);
    };
    Open(assetBundleName, {engine::App::Owner(), take}, std::move(progress));
  }

  // Brings into the cache what it lacks. The text names each bundle that failed.
  void PreDownload(const std::vector<std::string>& registers, ErrorCallback callback, Progress progress = {});

private:
  static void Open(const std::string& name, engine::AssetKit::BundleDone done, Progress progress);
};

}  // namespace Corvane::Core3d
