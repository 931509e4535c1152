/*
 * Builds one material into one mesh renderer and switches that renderer; Clear empties the slots
 * before it gives the material up.
 */
#include "game/puppet/model/face/FaceSet.h"

#include "engine/render/MeshRenderer.h"

namespace Corvane::Core3d {

void PaintedFaceSet::Build() { Renderer().SetSharedMaterials({MaterialSource().Build().Material}); }

void PaintedFaceSet::Show() { Renderer().SetEnabled(true); }

void PaintedFaceSet::Hide() { Renderer().SetEnabled(false); }

void PaintedFaceSet::Clear() {
  Renderer().SetSharedMaterials({});
  MaterialSource().Clear(true);
}

engine::MeshRenderer& PaintedFaceSet::Renderer() {
  // Looked up once at first use, so the object needs a renderer unless the template has named one.
  if (!MeshRenderer) MeshRenderer = SceneObject()->Get<engine::MeshRenderer>();
  return *MeshRenderer;
}

}  // namespace Corvane::Core3d
