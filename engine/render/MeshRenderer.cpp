/*
 * Draws a mesh that moves with its object as one piece and leaves the work to its MeshDrawing.
 * Collect sets the pose from the object's matrix before asking whether it is seen, since that
 * question depends on the pose.
 */
#include "engine/render/MeshRenderer.h"

#include "engine/object/SceneObject.h"

namespace engine {

REGISTER(MeshRenderer);

Bounds MeshRenderer::Bounds() const {
  return _mesh ? detail::Moved(_mesh->Bounds(), Transform()->WorldMatrix()) : Renderer::Bounds();
}

void MeshRenderer::Collect(const detail::View& view, detail::DrawList& list) {
  if (!_mesh || !IsShownIn(view)) return;
  _drawing.Pose(_mesh, {&Transform()->WorldMatrix(), 1}, {});
  if (_drawing.IsSeen(view)) _drawing.Collect(*this, *Transform(), view, list);
}

void MeshRenderer::Prepare(const detail::DrawEntry& entry, detail::Look& look) { _drawing.Prepare(*this, entry, look); }

void MeshRenderer::Draw(const detail::View& view, const detail::DrawEntry& entry) { _drawing.Draw(*this, view, entry); }

}  // namespace engine
