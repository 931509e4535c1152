/*
 * Readies a held prop and hangs it on an object. Build makes the materials before handing them to
 * the mesh.
 */
#include "game/puppet/model/parts/PropSet.h"

#include "game/puppet/model/base/Pieces.h"

namespace Corvane::Core3d {

REGISTER(PropSet);

void PropSet::Build() {
  for (MaterialSource& source : MaterialPalette) source.Build().OutlineColor(OutlineColor);
  SetMaterials(SlotMaterials(MaterialPalette));
  PlayAnimation();
  InitializationForSwingBone();
}

void PropSet::Attach(const Ref<engine::Transform>& attachObject) {
  Transform()->SetParent(attachObject, true);
  // Position and rotation count from the new parent, whose layer is taken too, so the parent is
  // set first.
  Transform()->SetLocalPosition({});
  Transform()->SetLocalRotation({});
  TakeParentLayer(SceneObject());
}

}  // namespace Corvane::Core3d
