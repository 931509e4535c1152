/*
 * Puts the bundle's mesh on a renderer first, then a material list made from the palette and its
 * numbers.
 */
#include "game/puppet/model/material/MeshSetBase.h"

#include "engine/render/SkinnedRenderer.h"

namespace Corvane::Core3d {

void CostumeMeshHangar::Dress(engine::SkinnedRenderer& body, const SourcePalette& palette) const {
  if (!Mesh) return;
  body.SetMesh(Mesh);
  body.SetSharedMaterials(SlotMaterials(palette, PaletteNumbers));
}

}  // namespace Corvane::Core3d
