/*
 * Opens the bundle named in SetUp and keeps it together with the asset's name, so that Get can
 * load the asset later as the class the caller then names.
 */
#include "engine/assets/AssetLoader.h"

#include "engine/render/Texture.h"

namespace engine {

REGISTER(AssetLoader);

void AssetLoader::LoadAny(const std::string& name, CallbackOf<bool, const AssetError&> done) {
  AssetKit::OpenBundle(_name, {*this, [=, this](const Ref<Bundle>& bundle, const AssetError& error) {
                                 _bundle = bundle;
                                 _assetName = name;
                                 // Get reads _bundle and _assetName, so both are set before it. If
                                 // neither class fits, _asset stays empty, yet `done` still tells
                                 // whether the bundle has the name.
                                 _asset = Get<Texture>();
                                 if (!_asset) _asset = Get<engine::SceneObject>();
                                 done(bundle && bundle->Has(name), error);
                               }});
}

}  // namespace engine
