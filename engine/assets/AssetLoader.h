#pragma once
#include "engine/assets/AssetKit.h"
#include "engine/assets/Bundle.h"
#include "engine/object/Component.h"

namespace engine {

// Holds one downloaded asset for as long as it lives itself.
class AssetLoader : public Component {
public:
  // The name of the bundle.
  void SetUp(std::string name) { _name = std::move(name); }

  // None without an error when the bundle has no such asset.
  template <class T>
  void Load(const std::string& name, CallbackOf<Ref<T>, const AssetError&> done) {
    AssetKit::OpenBundle(_name, {*this, [=, this](const Ref<Bundle>& bundle, const AssetError& error) {
                                   Ref<T> asset = bundle ? bundle->Load<T>(name) : Ref<T>();
                                   _asset = asset;
                                   done(asset, error);
                                 }});
  }
  const Ref<Object>& Asset() const { return _asset; }

  // For a caller who learns the asset's class later and names it in Get. A picture is decoded and a template read now.
  void LoadAny(const std::string& name, CallbackOf<bool, const AssetError&> done);
  template <class T>
  Ref<T> Get() const {
    return _bundle ? _bundle->Load<T>(_assetName) : Ref<T>();
  }

private:
  Ref<Bundle> _bundle;  // after LoadAny
  std::string _assetName;
  std::string _name;
  Ref<Object> _asset;
};

}  // namespace engine
