#pragma once
#include "engine/physics/Collider.h"
#include "engine/render/Mesh.h"

namespace engine {

// The triangles of a mesh as they are now, unbent by bones. It is a surface: rays meet only its front, and what lies
// wholly inside does not touch it.
class MeshCollider : public Collider {
public:
  const Ref<engine::Mesh>& Mesh() const { return _mesh; }
  void SetMesh(const Ref<engine::Mesh>& mesh) { _mesh = mesh; }

  detail::Solid Shape() const override;
  FIELDS_ON(Collider, AS(Mesh, _mesh))

private:
  Ref<engine::Mesh> _mesh;
};

}  // namespace engine
