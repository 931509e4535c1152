/*
 * Turns the recipes of a skin into materials of the creature's own and dresses a renderer in them.
 * SetUp has to come before Build, which hands over whatever the palette holds.
 */
#include "game/puppet/model/creature/OneSkinPuppetTools.h"

#include "game/puppet/assets/Dresser.h"
#include "game/puppet/assets/OneSkinRack.h"
#include "game/puppet/model/creature/OneSkinMeshSet.h"

namespace Corvane::Core3d {

void OneSkinPuppetToolsBase::SetUp() {
  // The copies of an earlier SetUp are cleared before the assignment drops them.
  ClearAll(MaterialPalette);
  MaterialPalette = Replicate(MeshSet->MaterialPalette);
  for (MaterialSource& source : MaterialPalette) source.Build().OutlineColor();
}

void OneSkinPuppetToolsBase::Build(engine::SkinnedRenderer& body) const { MeshSet->Body.Dress(body, MaterialPalette); }

void OneSkinPuppetToolsBase::Clear() {
  ClearAll(MaterialPalette);
  MeshSet = {};
}

engine::Rec<OneSkinData::Entity> UniquePuppetTools::PickUpSkin(const std::string& key) const {
  OneSkinRack& rack = Reference::Dresser().OneSkin();
  switch (Kind) {
    case UniqueKind::Siren:
      return rack.PickUpSiren(key);
    case UniqueKind::Arachne:
      return rack.PickUpArachne(key);
    case UniqueKind::Drake:
      return rack.PickUpDrake(key);
    case UniqueKind::Bit:
      return rack.PickUpBit(key);
  }
  // A Kind outside the four gives an empty record, which SetSkin answers with an error.
  return {};
}

}  // namespace Corvane::Core3d
