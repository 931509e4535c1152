#pragma once
#include <memory>

#include "engine/render/DrawList.h"
#include "engine/render/Mesh.h"
#include "engine/render/MeshBuffer.h"

namespace engine {
class Renderer;
}

namespace engine::detail {

// How a mesh stands.
struct MeshPose {
  std::shared_ptr<const MeshData> Mesh;
  std::vector<Mat4> Bones;    // from the mesh to the world
  std::vector<float> Shapes;  // 0…1
  float LineWidth = 0;
  bool operator==(const MeshPose&) const = default;
};

// The box around a box that was moved.
Bounds Moved(const Bounds& bounds, const Mat4& matrix);

// What renderers of meshes have in common.
class MeshDrawing {
public:
  MeshDrawing();
  ~MeshDrawing();

  // An entry for each pass of each material; none when the bounds lie outside of the view.
  static void Collect(Renderer& renderer, Vec3 place, const View& view, DrawList& list);
  static bool IsSeen(const View& view, const Bounds& bounds);
  // The widest that the renderer's materials want.
  static float LineWidth(const Renderer& renderer);

  // Begins to place the vertices on another thread when the pose is a new one.
  void Pose(MeshPose pose, Look& look);
  // Waits for them.
  void FinishPose() const;
  void Draw(const Renderer& renderer, const View& view, const DrawEntry& entry);

private:
  struct Work;
  void Upload();

  std::shared_ptr<Work> _work;
  MeshBuffer _buffer;
  std::shared_ptr<const MeshData> _uploaded;
  int _version = 0;  // counts the poses
  bool _isUploaded = false;
  bool _isSound = false;  // the mesh
};

}  // namespace engine::detail
