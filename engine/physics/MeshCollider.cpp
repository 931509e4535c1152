/*
 * Builds what a mesh collider fills: a box along the world axes around the moved mesh, with the
 * triangle data and the matrix that places it.
 */
#include "engine/physics/MeshCollider.h"

#include "engine/physics/Solid.h"
#include "engine/render/MeshDrawing.h"

namespace engine {

REGISTER(MeshCollider);

detail::Solid MeshCollider::Shape() const {
  // Stands in for the data of a collider without a mesh.
  static const auto nothing = std::make_shared<const MeshData>();
  const Mat4& toWorld = Transform()->WorldMatrix();
  Bounds bounds = detail::Moved(_mesh ? _mesh->Bounds() : Bounds(), toWorld);
  constexpr float margin = 0.001f;  // a flat mesh keeps a box that rays can enter
  return {.Center = bounds.Center,
          .Axes = {{1, 0, 0}, {0, 1, 0}, {0, 0, 1}},
          .Extents = bounds.Extents + Vec3{margin, margin, margin},
          .Mesh = _mesh ? _mesh->Data() : nothing,
          .MeshToWorld = toWorld};
}

}  // namespace engine
