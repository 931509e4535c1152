/*
 * Fetches the root object of a stage template from a download, from the game's resources or from a
 * bundle shipped with it, in a routine that ends by handing the object over. For downloads, the
 * routine and the loader share one Download, and the loader holds on to its bundle until Unload or
 * the next load. A failed download is passed on as an empty reference.
 */
#include "game/stage/scenery/StageLoaders.h"

#include "engine/assets/AssetKit.h"
#include "engine/assets/Bundle.h"
#include "game/puppet/assets/LocalResources.h"

namespace Corvane::BackgroundCore3d {

// Each load has its own, so that the late answer of a cancelled one reaches nobody.
struct StageLoaderFromDlv::Download {
  bool IsPending = true;
  engine::Ref<engine::Bundle> Bundle;  // none after an error
};

engine::Routine StageLoaderFromDlv::LoadTemplate(engine::Component& owner, const std::string& fileName, Loaded loaded) {
  _download = std::make_shared<Download>();
  return Fetch(owner, _download, fileName, std::move(loaded));
}

// The name is taken by value because the routine goes on after the caller's string may be gone.
engine::Routine StageLoaderFromDlv::Fetch(engine::Component& owner, std::shared_ptr<Download> download,
                                          std::string fileName, Loaded loaded) {
  auto keep = [download](const engine::Ref<engine::Bundle>& bundle, const engine::AssetError&) {
    *download = {.IsPending = false, .Bundle = bundle};
  };
  engine::AssetKit::OpenBundle(fileName, {owner, keep});
  auto isPending = [download] { return download->IsPending; };
  // The answer comes by callback, so the routine waits here until keep has cleared the flag.
  co_await engine::While(isPending);
  // The template is looked up inside the bundle under the bundle's own name.
  loaded(download->Bundle ? download->Bundle->Load<engine::SceneObject>(fileName) : engine::Ref<engine::SceneObject>());
}

engine::Routine StageLoaderFromResources::LoadTemplate(engine::Component& owner, const std::string& fileName,
                                                       Loaded loaded) {
  // "own" is looked up as "stage/own".
  return Fetch(owner, Folder + fileName, std::move(loaded));
}

engine::Routine StageLoaderFromResources::Fetch(engine::Component&, std::string path, Loaded loaded) {
  auto load = engine::Resources::LoadAsync<engine::SceneObject>(path);
  co_await load;
  loaded(load.Result());
}

engine::Routine StageLoaderFromStreamingAssets::LoadTemplate(engine::Component& owner, const std::string& fileName,
                                                             Loaded loaded) {
  return LocalResources::LoadAssetAsync<engine::SceneObject>(owner, fileName, fileName, std::move(loaded));
}

}  // namespace Corvane::BackgroundCore3d
