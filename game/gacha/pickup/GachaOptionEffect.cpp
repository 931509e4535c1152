/*
 * Loads an effect by its asset name and clones it below the parent at local position zero. Each
 * request first clears the pending load and the present clone, so two effects do not stand
 * together.
 */
#include "game/gacha/pickup/GachaOptionEffect.h"

#include "game/data/DelvoConnectionManager.h"
#include "game/framework/Common.h"

REGISTER(GachaOptionEffect);

void GachaOptionEffect::Set(const std::string& assetName, const engine::Ref<engine::Transform>& parent) {
  Release();
  if (assetName.empty() || !parent) return;
  auto place = [=, this](const engine::Ref<engine::SceneObject>& source) {
    // The parent can go away while the asset is loading, so it is tested again on arrival.
    if (!source || !parent) return;
    _prefabObject = engine::Clone(source, parent);
    _prefabObject->Transform()->SetLocalPosition({});
  };
  _loading.Subscribe(Common::Delvo().FindAsset<engine::SceneObject>(assetName), *this, place);
}

void GachaOptionEffect::Release() {
  _loading.Clear();
  engine::Destroy(std::exchange(_prefabObject, nullptr));
}
