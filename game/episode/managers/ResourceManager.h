#pragma once
#include "engine/assets/AssetLoader.h"
#include "game/episode/managers/EpisodeManager.h"

namespace Corvane::EpisodeEngine {

struct ResourceFile {
  std::string Id;
  std::string AssetName;      // a bundle, a cue sheet's file, or with "/" a path among the game's own resources
  bool DownloadOnly = false;  // cue sheets
  bool IsLoaded = false;
  bool IsSecondTry = false;
  engine::Ref<engine::AssetLoader> Loader;
  engine::Ref<engine::Object> Content;  // of the game's own resources, when it is no download
};

// All that a script needs. Its commands register it while they are prepared; it is downloaded and loaded before the
// script plays, and fetched by its id.
class ResourceManager : public EpisodeManager {
public:
  using File = std::shared_ptr<ResourceFile>;

  void OnCreate() override;
  bool OutlivesSections() const override { return true; }

  // An id that is known keeps its first file. None while IsSkipLoad.
  File Register(const std::string& id, const std::string& assetName = "", bool downloadOnly = false);
  // Those that the player may do without.
  File RegisterVoice(const std::string& id, const std::string& assetName = "", bool downloadOnly = false);
  // The files of a cue sheet; nothing for an empty name.
  void RegisterSheet(const std::string& cueSheetName);
  void RegisterVoiceSheet(const std::string& cueSheetName, bool isOptional = true);
  const std::vector<File>& ResourceList() const { return _resourceList; }
  const std::vector<File>& VoiceResourceList() const { return _voiceResourceList; }
  void AddVoiceFilesToResourceList();

  // Whether this edition downloads it.
  static bool IsValidAsset(const std::string& assetName);
  // Asks the player whether to take the voices when anything has to be fetched.
  void DownloadResourceFiles(engine::Callback onComplete);
  // Calls back after a failure too.
  engine::Run Load(const File& file, engine::Callback onComplete);

  // None, with a line in the log, for what is not registered or could not be loaded.
  template <class T>
  engine::Ref<T> GetAsset(const std::string& id) const {
    File file = FindUsable(id);
    if (!file) return {};
    return file->IsLoaded ? file->Loader->Get<T>() : engine::Resources::Load<T>(file->AssetName);
  }

  bool IsSkipLoad = false;  // inside a section that this edition lacks

protected:
  void OnClear() override;

private:
  using Index = std::unordered_map<std::string, File>;

  File AddTo(std::vector<File>& list, Index& index, const std::string& id, const std::string& assetName,
             bool downloadOnly);
  void AskForVoices(int64_t size, int64_t withVoiceSize, engine::Callback onComplete);
  engine::Routine LoadAsync(File file, engine::Callback onComplete);
  void LoadBundle(const File& file, engine::Callback done);
  void LoadBundleAgain(const File& file, engine::Callback done);
  void LoadSheet(const File& file, engine::Callback done);
  void LoadVoice(const std::string& sheet, engine::Callback done);
  File FindUsable(const std::string& id) const;

  engine::Ref<engine::SceneObject> _container;  // of the loaders
  std::vector<File> _resourceList, _voiceResourceList;
  Index _resources, _voices;  // the same by id
  FIELDS_ON(EpisodeManager)
};

}  // namespace Corvane::EpisodeEngine
