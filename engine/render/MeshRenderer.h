#pragma once
#include "engine/render/MeshDrawing.h"
#include "engine/render/Renderer.h"

namespace engine {

// A mesh that stands as its object does. Each part has the material of its number.
class MeshRenderer : public Renderer {
public:
  const Ref<engine::Mesh>& Mesh() const { return _mesh; }
  void SetMesh(const Ref<engine::Mesh>& mesh) { _mesh = mesh; }
  engine::Bounds Bounds() const override;

  void Collect(const detail::View& view, detail::DrawList& list) override;
  void Prepare(const detail::DrawEntry& entry, detail::Look& look) override;
  void Draw(const detail::View& view, const detail::DrawEntry& entry) override;
  const detail::MeshDrawing& Drawing() const { return _drawing; }
  FIELDS_ON(Renderer, AS(Mesh, _mesh))

private:
  Ref<engine::Mesh> _mesh;
  detail::MeshDrawing _drawing;
};

}  // namespace engine
