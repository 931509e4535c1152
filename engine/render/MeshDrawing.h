#pragma once
#include <span>

#include "engine/render/DrawList.h"
#include "engine/render/Mesh.h"
#include "engine/render/MeshBuffer.h"

namespace engine {
class Renderer;
}

namespace engine::detail {

// The box around a box that was moved.
Bounds Moved(const Bounds& bounds, const Mat4& matrix);

// What renderers of meshes have in common.
class MeshDrawing {
public:
  // How the mesh stands from now on. Bones lead from the mesh to the world, one for all or one for each; shapes count
  // 0…100.
  void Pose(const Ref<Mesh>& mesh, std::span<const Mat4> bones, std::span<const float> shapes);
  // Around the pose, in the world.
  const engine::Bounds& Bounds() const { return _bounds; }
  bool IsSeen(const View& view) const;
  // An entry for each pass of each material, as coarse as its size in the picture allows.
  void Collect(Renderer& renderer, const Transform& root, const View& view, DrawList& list) const;
  void Prepare(Renderer& renderer, const DrawEntry& entry, Look& look) const;
  // Bends the vertices that the level uses, unless they stand so already. Drawing does it by itself.
  void Place(int level);
  void Draw(const Renderer& renderer, const View& view, const DrawEntry& entry);
  // For measurements and tests.
  std::vector<PlacedVertex> InWorld() const;

private:
  bool IsStiff() const;
  // Whether vertices of its own are needed; else the mesh is moved as a whole while it is drawn.
  bool IsBent() const;

  Ref<Mesh> _mesh;
  std::shared_ptr<const MeshData> _data;  // which it had
  std::vector<Mat4> _bones;
  std::vector<float> _shapes;
  engine::Bounds _bounds;
  int _version = 0;  // counts the poses
  PosedBuffer _buffer;
  size_t _placed = 0;  // vertices in it that are current
};

}  // namespace engine::detail
