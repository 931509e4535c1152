#pragma once
#include <memory>

#include "engine/object/Object.h"
#include "engine/render/MeshFile.h"

namespace engine {

namespace detail {
class ReadyMesh;
}

// Triangles with all that is needed to draw and to bend them. Their front is where they run clockwise.
class Mesh : public Asset {
public:
  static Ref<Mesh> New(MeshData data = {});

  const std::vector<Vec3>& Vertices() const { return _data->Vertices; }
  // May be written each frame. The bounds follow.
  void SetVertices(std::vector<Vec3> vertices);
  const std::vector<Vec3>& Normals() const { return _data->Normals; }
  const std::vector<Vec2>& Uv() const { return _data->Uv; }
  void SetUv(std::vector<Vec2> uv) { Edit().Uv = std::move(uv); }
  const std::vector<int>& Triangles() const { return _data->Triangles; }
  // The coarse levels go with the old ones.
  void SetTriangles(std::vector<int> triangles);
  const engine::Bounds& Bounds() const { return _bounds; }

  // For drawing code. What it gave is never changed: an edit makes a copy.
  const std::shared_ptr<const MeshData>& Data() const { return _shared; }
  detail::ReadyMesh& Ready() const;

private:
  explicit Mesh(MeshData data);
  ~Mesh() override;
  MeshData& Edit();
  void Measure();

  std::shared_ptr<MeshData> _data;
  std::shared_ptr<const MeshData> _shared;  // the same
  engine::Bounds _bounds;
  mutable std::unique_ptr<detail::ReadyMesh> _ready;
};

}  // namespace engine
