#pragma once
#include "game/framework/Common.h"
#include "game/puppet/assets/LocalResources.h"

// Holds one asset of a bundle that ships with the game, as an engine::AssetLoader holds a downloaded one.
class LocalAssetLoader {
public:
  // From the bundle of the same name. The error text is always "": what is missing comes as none.
  template <class T>
  void LoadAsset(const std::string& assetName, engine::CallbackOf<engine::Ref<T>, const std::string&> onComplete = {}) {
    _assetName = assetName;
    auto keep = [holder = _asset, onComplete](const engine::Ref<T>& asset) {
      *holder = asset;
      onComplete(asset, "");
    };
    Common::LocalResources().LoadAsset<T>(assetName, {engine::App::Owner(), keep});
  }
  // For a caller who learns the asset's class later and names it in GetAsset.
  void LoadAny(const std::string& assetName, engine::CallbackOf<bool> onComplete) {
    _assetName = assetName;
    auto keep = [holder = _asset, assetName, onComplete](const engine::Ref<engine::Bundle>& bundle) {
      *holder = bundle;
      onComplete(bundle && bundle->Has(assetName));
    };
    Common::LocalResources().LoadAssetBundle(assetName, {engine::App::Owner(), keep});
  }
  // None until it has been loaded, and when it is no T.
  template <class T>
  engine::Ref<T> GetAsset() const {
    auto bundle = engine::As<engine::Bundle>(*_asset);
    return bundle ? bundle->Load<T>(_assetName) : engine::As<T>(*_asset);
  }
  const std::string& AssetName() const { return _assetName; }

private:
  std::string _assetName;
  std::shared_ptr<engine::Ref<engine::Object>> _asset = std::make_shared<engine::Ref<engine::Object>>();
};
