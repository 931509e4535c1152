/*
 * Builds the palette's materials, outlines them and puts them on the mesh; the flag, set first,
 * makes later calls do nothing.
 */
#include "game/puppet/model/parts/ExHeadPartsSet.h"

namespace Corvane::Core3d {

REGISTER(ExHeadPartsSet);

void ExHeadPartsSet::Build() {
  if (std::exchange(_isBuild, true)) return;
  for (MaterialSource& source : MaterialPalette) source.Build().ChangeOutlineColor(OutlineColor);
  SetMaterials(SlotMaterials(MaterialPalette));
}

}  // namespace Corvane::Core3d
