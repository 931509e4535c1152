#include "engine/render/MeshRenderer.h"

#include "engine/object/SceneObject.h"

namespace engine {

REGISTER(MeshRenderer);

Bounds MeshRenderer::Bounds() const {
  return _mesh ? detail::Moved(_mesh->Bounds(), Transform()->WorldMatrix()) : Renderer::Bounds();
}

void MeshRenderer::Collect(const detail::View& view, detail::DrawList& list) {
  if (_mesh && detail::MeshDrawing::IsSeen(view, Bounds())) {
    detail::MeshDrawing::Collect(*this, Transform()->Position(), view, list);
  }
}

void MeshRenderer::Prepare(const detail::DrawEntry& entry, detail::Look& look) {
  if (entry.Part > 0) return;  // once for all passes
  Renderer::Prepare(entry, look);
  _drawing.Pose({_mesh->Data(), {Transform()->WorldMatrix()}, {}, detail::MeshDrawing::LineWidth(*this)}, look);
}

void MeshRenderer::Draw(const detail::View& view, const detail::DrawEntry& entry) { _drawing.Draw(*this, view, entry); }

}  // namespace engine
