/*
 * Moves a costume's resources from the reserve to the active hangar and colours what is active. A
 * hangar owns the materials built from its recipes, so they are destroyed whenever it is refilled,
 * replaced or dropped. The burst colours reach only the active materials, so they have to be
 * applied again after a new hangar is activated.
 */
#include "game/puppet/model/humanoid/HumanoidPuppetTools.h"

namespace Corvane::Core3d {

void HumanoidPuppetToolsBase::ResourceHangar::TakeRecipes(const SourcePalette& recipes) {
  ClearAll(MaterialSources);
  MaterialSources = Replicate(recipes);
  BuildAll(MaterialSources);
}

void HumanoidPuppetToolsBase::ResourceHangar::Clear() {
  ClearAll(MaterialSources);
  *this = {};
}

void HumanoidPuppetToolsBase::DropReserve() {
  if (Reserve) Reserve->Clear();
  Reserve.reset();
}

void HumanoidPuppetToolsBase::Activate() {
  Active.Clear();
  // Needs a reserve, which Build checks first. The exchange leaves none behind, so the built
  // materials have one owner.
  Active = *std::exchange(Reserve, std::nullopt);
}

void HumanoidPuppetToolsBase::Clear() {
  DropReserve();
  Active.Clear();
}

void BurstPuppetTools::Burst(bool isBurst) {
  const auto& skin = isBurst ? BurstParameter.Skin : ColorParameter->Skin;
  const auto& costume = isBurst ? BurstParameter.Costume : ColorParameter->Costume;
  for (MaterialSource& source : Active.MaterialSources) {
    source.ChangeRedMaskParameter(skin.Color, skin.Hue, skin.Brightness);
    source.ChangeGreenMaskParameter(costume.Color, costume.Hue, costume.Brightness);
    if (source.BaseMaterial == MaterialSource::Slot::Tcp2CostumeSkin) continue;
    source.ChangeOutlineColor(isBurst ? BurstParameter.Outline : ColorParameter->Outline);
  }
}

}  // namespace Corvane::Core3d
