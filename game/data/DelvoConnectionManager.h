#pragma once
#include <limits>
#include <set>

#include "engine/assets/AssetLoader.h"
#include "game/core/LogUtility.h"
#include "game/data/DelvoEnvironmentKind.h"
#include "game/data/fwd.h"
#include "game/framework/component/CorvaneSingletonBehaviour.h"

namespace Corvane::Framework {

// The one road to downloaded content. A bundle or resource comes from the cache when its newest version lies there. Who
// loads a bundle unloads it; who needs one asset out of it takes that. The error text of a callback is "" after a
// success; streams fail instead.
class DelvoConnectionManager : public CorvaneSingletonBehaviour<DelvoConnectionManager> {
public:
  using Names = std::vector<std::string>;
  using BundleDone = engine::CallbackOf<engine::Ref<engine::Bundle>, const std::string&>;
  using BytesDone = engine::CallbackOf<const std::string&, const std::string&>;
  template <class T>
  using AssetDone = engine::CallbackOf<engine::Ref<T>, const std::string&>;

  static constexpr const char* NoSpaceLeftOnDevice = "端末の空き容量が足りません。\nタイトルに戻ります。";
  static constexpr const char* DownloadStandsStill =
      "ダウンロードが進みませんでした。\nタイトルに戻ります。\n\n時間をおいて、もう一度お試しください。";

  // Bundles come from the folder that was shipped with the game.
  bool IsLocal = false;

  void OnCreate() override;

  // Goes over to the content of that environment. The callback always comes.
  void SetDelvoSettings(CorvaneServer::DelvoEnvironmentKind delvoEnvironment, int versionValue,
                        engine::Callback onComplete);
  // Of the settings in use; 0 without any.
  int AppId() const;
  int Version() const;

  // The asset that bears the name of its bundle. No bundle stays loaded, also when nobody waits for it any more.
  template <class T>
  engine::Stream<engine::Ref<T>> TakeAsset(const std::string& name) {
    return AssetOf<T>(OpenBundle(name), name);
  }
  // The same for what one can do without: none after a failure, which the log has told.
  template <class T>
  engine::Stream<engine::Ref<T>> FindAsset(const std::string& name) {
    auto none = [](const std::exception&) { return engine::Just(engine::Ref<T>()); };
    return TakeAsset<T>(name).template Catch<std::exception>(none);
  }

  // Loading. These three wait until the manager is ready.
  void LoadAsset(const std::string& assetName, BundleDone onComplete);
  void LoadResource(const std::string& resourceName, BytesDone onComplete);
  void LoadLocalAsset(const std::string& assetName, BundleDone onComplete);
  template <class T>
  engine::Stream<engine::Ref<T>> LoadAsset(const std::string& assetBundleName, const std::string& assetName);
  template <class T>
  engine::Stream<engine::Ref<T>> LoadLocalAsset(const std::string& assetBundleName, const std::string& assetName);
  // The loader object holds the asset.
  template <class T>
  engine::Stream<engine::Ref<T>> LoadAssetWithLoader(const std::string& assetName,
                                                     const engine::Ref<engine::SceneObject>& loader);
  template <class T>
  void LoadAssetWithLoader(const std::string& assetName, const engine::Ref<engine::SceneObject>& loader,
                           AssetDone<T> onComplete);
  // These end after the callback.
  engine::Routine LoadAssetEnumerator(std::string assetName, BundleDone onComplete);
  template <class T>
  engine::Routine LoadAssetWithLoaderEnumerator(std::string assetName, engine::Ref<engine::SceneObject> loader,
                                                AssetDone<T> onComplete);
  engine::Routine LoadResourceEnumerator(std::string resourceName, engine::Subject<std::string> observer);
  engine::Stream<std::string> LoadResource(const std::string& resourceName);
  void LoadResourceFromCacheOrDownload(const std::string& resourceName, BytesDone onComplete,
                                       engine::CallbackOf<float> progress = {});
  // The bytes of the cue sheet; its stream file only has to lie in the cache.
  void LoadVoiceFromCacheOrDownload(const std::string& acbFileName, const std::string& awbFileName,
                                    BytesDone onComplete);
  engine::Stream<std::string> LoadLocalSound(const std::string& soundFileName);
  bool UnloadAsset(const std::string& assetName);
  // "" with an error line for an unknown name.
  std::string GetUrlByAssetBundleName(const std::string& assetBundleName) const;

  // The database
  std::set<std::string> GetAssetBundleNamesByTags(const Names& tagNames, bool includeDependencies) const;
  std::set<std::string> GetResourceNamesByTags(const Names& tagNames) const;
  Names GetNoCachedAssetBundleNamesByTags(const Names& tags) const;
  int GetPreDownloadCount(const Names& tags) const;
  int GetAllPreDownloadCount(const std::vector<Names>& allTags) const;
  bool IsLatestAssetBundleCached(const std::string& name) const;
  bool IsLatestResourceCached(const std::string& name) const;
  // Whatever the letter case.
  bool ExistAssetFile(const std::string& targetAssetName) const;
  bool ExistResourceFile(const std::string& targetResourceName) const;
  // Bytes still to load.
  int64_t GetTotalAssetBundlesSize(const Names& names) const;
  int64_t GetTotalResourcesSize(const Names& names) const;
  int64_t GetTotalDownloadSize(const Names& assetList, const Names& resourceList) const;

  // Loading ahead. What fails is tried again.
  engine::Routine PreDownloadAssetBundlesEnumerator(Names assetBundleNames,
                                                    engine::CallbackOf<const std::string&> onDownloadProgress = {});
  engine::Routine PreDownloadResourcesEnumerator(Names resourceNames,
                                                 engine::CallbackOf<const std::string&> onDownloadProgress = {});
  engine::Routine PreDownloadAssetBundleEnumerator(std::string assetBundleName);
  engine::Routine PreDownloadResourceEnumerator(std::string resourceName);
  engine::Stream<> PreDownloadAsset(const std::string& assetName);
  engine::Stream<> PreDownloadAssetByTags(const Names& tags);
  // The number of finished downloads, out of GetAllPreDownloadCount.
  engine::Stream<int> PreDownloadAssetByTagsGroupWithProgress(const std::vector<Names>& allTags);
  // Bundles, resources and their bytes.
  void GetDownloadFileList(const Names& exclusionTags, const Names& exclusionKeyword,
                           engine::CallbackOf<const Names&, const Names&, int64_t> endCallback);
  // The observer hears the finished share, then the end. When tries bring nothing more, the player reads so and is led
  // to the title, and the routine is abandoned.
  engine::Routine DownloadByFileList(Names assetFileList, Names resourceFileList, engine::Subject<float> observer);
  void CleanCache(engine::CallbackOf<bool> onComplete);

private:
  using NameProgress = engine::CallbackOf<const std::string&>;
  struct Pass;

  // The bundle, or an error whose text has been logged.
  using BundleLoader = void (DelvoConnectionManager::*)(const std::string& name, BundleDone onComplete);
  engine::Stream<engine::Ref<engine::Bundle>> BundleOf(const std::string& assetBundleName, BundleLoader load);
  engine::Stream<engine::Ref<engine::Bundle>> OpenBundle(const std::string& name);
  void OpenOwnBundle(const std::string& name, BundleDone onComplete);
  template <class T>
  static engine::Stream<engine::Ref<T>> AssetOf(const engine::Stream<engine::Ref<engine::Bundle>>& bundle,
                                                const std::string& assetName);
  // Logs it.
  static std::exception_ptr AssetIsNull();

  // Repeats what fails until nothing is left, or until that many tries in a row have brought nothing.
  engine::Routine PreDownload(engine::AssetKind kind, Names names, NameProgress onDownloadProgress,
                              int mostVainTries = std::numeric_limits<int>::max());
  void FinishOne(Pass& pass, const std::string& name, const engine::AssetError& error);
  engine::Routine LoadVoice(std::string acbFileName, std::string awbFileName, BytesDone onComplete);

  engine::Ref<DelvoSetupHelper> _delvoSetupHelper;
  bool _isStorageFull = false;  // the player has been told
  FIELDS_ON(SingletonBehaviour, _delvoSetupHelper)
};

template <class T>
engine::Stream<engine::Ref<T>> DelvoConnectionManager::AssetOf(
    const engine::Stream<engine::Ref<engine::Bundle>>& bundle, const std::string& assetName) {
  return bundle.Select([assetName](const engine::Ref<engine::Bundle>& loaded) {
    engine::Ref<T> asset = loaded ? loaded->Load<T>(assetName) : engine::Ref<T>();
    if (!asset) std::rethrow_exception(AssetIsNull());
    return asset;
  });
}

template <class T>
engine::Stream<engine::Ref<T>> DelvoConnectionManager::LoadAsset(const std::string& assetBundleName,
                                                                 const std::string& assetName) {
  if (IsLocal) return LoadLocalAsset<T>(assetBundleName, assetName);
  return AssetOf<T>(BundleOf(assetBundleName, &DelvoConnectionManager::LoadAsset), assetName);
}

template <class T>
engine::Stream<engine::Ref<T>> DelvoConnectionManager::LoadLocalAsset(const std::string& assetBundleName,
                                                                      const std::string& assetName) {
  return AssetOf<T>(BundleOf(assetBundleName, &DelvoConnectionManager::LoadLocalAsset), assetName);
}

template <class T>
void DelvoConnectionManager::LoadAssetWithLoader(const std::string& assetName,
                                                 const engine::Ref<engine::SceneObject>& loader,
                                                 AssetDone<T> onComplete) {
  engine::Ref<engine::AssetLoader> holder = loader->Add<engine::AssetLoader>();
  holder->SetUp(assetName);
  holder->template Load<T>(assetName, {*this, [=](const engine::Ref<T>& asset, const engine::AssetError& error) {
                                         if (error) {
                                           LogUtility::LogError(error.Text());
                                           engine::Destroy(holder);
                                         }
                                         onComplete(asset, error.Text());
                                       }});
}

template <class T>
engine::Stream<engine::Ref<T>> DelvoConnectionManager::LoadAssetWithLoader(
    const std::string& assetName, const engine::Ref<engine::SceneObject>& loader) {
  using Assets = engine::Stream<engine::Ref<T>>;
  return Assets([=, self = engine::Ref(this)](const typename Assets::Observer& down) {
    auto take = [down](const engine::Ref<T>& asset, const std::string&) {
      if (!asset) return down->Fail(AssetIsNull());
      down->Next(asset);
      down->End();
    };
    self->template LoadAssetWithLoader<T>(assetName, loader, {*self, take});
  });
}

template <class T>
engine::Routine DelvoConnectionManager::LoadAssetWithLoaderEnumerator(std::string assetName,
                                                                      engine::Ref<engine::SceneObject> loader,
                                                                      AssetDone<T> onComplete) {
  auto isDone = std::make_shared<bool>(false);
  AssetDone<T> finish(*this, [=](const engine::Ref<T>& asset, const std::string& error) {
    *isDone = true;
    onComplete(asset, error);
  });
  LoadAssetWithLoader<T>(assetName, loader, finish);
  auto hasEnded = [isDone] { return *isDone; };
  co_await engine::Until(hasEnded);
}

}  // namespace Corvane::Framework
