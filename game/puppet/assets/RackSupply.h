#pragma once
#include "game/puppet/assets/DelvoObserver.h"
#include "game/puppet/assets/Dresser.h"
#include "game/puppet/assets/LocalResources.h"

namespace Corvane::Core3d {

// What a rack says of a bundle that lacks what it should hold.
inline std::string NullError(const std::string& fileName) { return "[" + fileName + " = null]"; }

// One asset for a rack: a download, or in local mode from that folder, where a missing one comes as none without an
// error. The answer comes in a later frame, unless the dresser is gone by then.
template <class T, class F>
void FetchForRack(Dresser::Folder folder, const std::string& bundleName, const std::string& assetName, F answer) {
  Dresser& dresser = Reference::Dresser();
  LoadCallback<T> callback(dresser, std::move(answer));
  if (!dresser.UseStreamingAssets) return Reference::Delvo().LoadAssetBundle<T>(bundleName, assetName, callback);
  auto release = [=](const engine::Ref<T>& asset) {
    LocalResources::Instance().UnloadAsset(bundleName);
    callback("", asset);
  };
  LocalResources::Instance()
      .SetNextAssetBundlePath(dresser.GetUrl(folder, true))
      .LoadAsset<T>(bundleName, assetName, {engine::App::Owner(), release});
}

}  // namespace Corvane::Core3d
