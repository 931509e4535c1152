/*
 * Gives mascots their eye pictures from the textures of the loaded mesh set and lets each kind
 * look up skins by key in its own part of the rack.
 */
#include "game/puppet/model/creature/MascotPuppet.h"

#include "game/puppet/assets/Dresser.h"
#include "game/puppet/assets/OneSkinRack.h"
#include "game/puppet/model/creature/OneSkinMeshSet.h"

namespace Corvane::Core3d {

REGISTER(OmnisPuppet);
REGISTER(AwabiPuppet);

std::vector<Ref<engine::Texture>> MascotPuppet::Eyes() const {
  return Tools.MeshSet ? Tools.MeshSet->Textures : std::vector<Ref<engine::Texture>>();
}

void MascotPuppet::ChangeEye(int index) {
  std::vector<Ref<engine::Texture>> eyes = Eyes();
  if (eyes.empty()) return;
  // Needs at least one picture, since the upper bound would otherwise be −1. With three pictures,
  // 99 gives index 2 and −1 gives index 0.
  const Ref<engine::Texture>& eye = eyes[engine::Clamp(index, 0, static_cast<int>(eyes.size()) - 1)];
  for (MaterialSource& source : Tools.MaterialPalette) {
    if (ShowsEyes(source)) source.ReplaceMainTexture(eye).ReflectMainTexture();
  }
}

IOneSkinPuppet::Skin OmnisPuppet::PickUpSkin(const std::string& key) const {
  return Dresser().OneSkin().PickUpOmnis(key);
}

IOneSkinPuppet::Skin AwabiPuppet::PickUpSkin(const std::string& key) const {
  return Dresser().OneSkin().PickUpAwabi(key);
}

}  // namespace Corvane::Core3d
