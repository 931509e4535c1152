#pragma once
#include "engine/render/MeshDrawing.h"
#include "engine/render/Renderer.h"

namespace engine {

// A mesh that bones bend and blend shapes change.
class SkinnedRenderer : public Renderer {
public:
  const Ref<engine::Mesh>& Mesh() const { return _mesh; }
  // The bones stay: a new costume has the same list.
  void SetMesh(const Ref<engine::Mesh>& mesh) { _mesh = mesh; }
  // In the order of the mesh. Left empty they are found below the root bone by the names that the mesh gives them.
  const std::vector<Ref<engine::Transform>>& Bones() const { return _bones; }
  // Where the figure as a whole stands; its own object when there is none.
  const Ref<engine::Transform>& RootBone() const { return _rootBone; }
  // Drawn although its bounds lie outside of the view.
  void SetDrawOffscreen(bool draws) { _drawOffscreen = draws; }
  // Follows the bones.
  engine::Bounds Bounds() const override;

  // Blend shapes, 0…100. Those that the mesh lacks have no name and stay 0.
  int ShapeCount() const;
  std::string ShapeName(int index) const;
  float Shape(int index) const;
  void SetShape(int index, float weight);

  void Collect(const detail::View& view, detail::DrawList& list) override;
  void Prepare(const detail::DrawEntry& entry, detail::Look& look) override;
  void Draw(const detail::View& view, const detail::DrawEntry& entry) override;
  void OnActivate() override;
  void OnDeactivate() override;
  // For drawing code: the root bones of all that are live.
  static std::vector<const engine::Transform*> LiveRoots();
  // For measurements: all that a frame does to its vertices at the finest level.
  void Bend();
  const detail::MeshDrawing& Drawing() const { return _drawing; }
  FIELDS_ON(Renderer, AS(Mesh, _mesh), AS(Bones, _bones), AS(RootBone, _rootBone), AS(DrawOffscreen, _drawOffscreen),
            AS(Shapes, _shapes))

private:
  engine::Transform& Root() const;
  void FindBones() const;
  void Pose() const;

  Ref<engine::Mesh> _mesh;
  std::vector<Ref<engine::Transform>> _bones;
  mutable std::vector<Ref<engine::Transform>> _found;  // by their names
  mutable std::shared_ptr<const MeshData> _foundFor;
  Ref<engine::Transform> _rootBone;
  bool _drawOffscreen = false;
  std::vector<float> _shapes;
  mutable detail::MeshDrawing _drawing;
};

}  // namespace engine
