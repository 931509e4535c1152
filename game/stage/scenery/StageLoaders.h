#pragma once
#include "engine/object/SceneObject.h"
#include "engine/stream/Routine.h"

namespace Corvane::BackgroundCore3d {

// Where the presets of stages come from.
class IStageLoader {
public:
  virtual ~IStageLoader() = default;
  virtual bool IsAssetBundle() const = 0;

  // A routine of `owner`, who also keeps the loader. It ends by calling back with that component of the template's
  // root, or with none.
  template <class T>
  engine::Routine LoadAsync(engine::Component& owner, const std::string& fileName,
                            engine::CallbackOf<engine::Ref<T>> callback) {
    auto take = [callback](const engine::Ref<engine::SceneObject>& root) {
      callback(root ? root->Get<T>() : engine::Ref<T>());
    };
    return LoadTemplate(owner, fileName, {owner, take});
  }
  // Lets go of what the last load holds.
  virtual void Unload(bool /*unLoadAllLoadedObjects*/) {}

protected:
  using Loaded = engine::CallbackOf<engine::Ref<engine::SceneObject>>;
  virtual engine::Routine LoadTemplate(engine::Component& owner, const std::string& fileName, Loaded loaded) = 0;
};

// From the download of that name.
class StageLoaderFromDlv : public IStageLoader {
public:
  bool IsAssetBundle() const override { return true; }
  void Unload(bool) override { _download.reset(); }

private:
  struct Download;
  engine::Routine LoadTemplate(engine::Component& owner, const std::string& fileName, Loaded loaded) override;
  static engine::Routine Fetch(engine::Component& owner, std::shared_ptr<Download> download, std::string fileName,
                               Loaded loaded);

  std::shared_ptr<Download> _download;
};

// From the game's own resources.
class StageLoaderFromResources : public IStageLoader {
public:
  static constexpr const char* Folder = "stage/";
  bool IsAssetBundle() const override { return false; }

private:
  engine::Routine LoadTemplate(engine::Component& owner, const std::string& fileName, Loaded loaded) override;
  static engine::Routine Fetch(engine::Component& owner, std::string path, Loaded loaded);
};

// From a bundle that ships with the game.
class StageLoaderFromStreamingAssets : public IStageLoader {
public:
  bool IsAssetBundle() const override { return true; }

private:
  engine::Routine LoadTemplate(engine::Component& owner, const std::string& fileName, Loaded loaded) override;
};

}  // namespace Corvane::BackgroundCore3d
