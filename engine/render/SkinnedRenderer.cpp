#include "engine/render/SkinnedRenderer.h"

#include <unordered_map>

#include "engine/object/SceneObject.h"

namespace engine {

REGISTER(SkinnedRenderer);

namespace {

void Name(Transform& transform, std::unordered_map<std::string_view, Transform*>& names) {
  names.try_emplace(transform.ObjectPointer()->Name(), &transform);
  for (Transform* child : transform.Children()) Name(*child, names);
}

}  // namespace

void SkinnedRenderer::SetBones(std::vector<Ref<engine::Transform>> bones) { _bones = std::move(bones); }

void SkinnedRenderer::SetRootBone(const Ref<engine::Transform>& bone) {
  _rootBone = bone;
  _foundFor.reset();
}

Transform& SkinnedRenderer::Root() const { return _rootBone ? *_rootBone : *Transform(); }

Bounds SkinnedRenderer::Bounds() const {
  return _mesh ? detail::Moved(_mesh->Bounds(), Root().WorldMatrix()) : Renderer::Bounds();
}

int SkinnedRenderer::ShapeCount() const { return _mesh ? static_cast<int>(_mesh->Data()->Shapes.size()) : 0; }

std::string SkinnedRenderer::ShapeName(int index) const {
  return index >= 0 && index < ShapeCount() ? _mesh->Data()->Shapes[index].Name : "";
}

float SkinnedRenderer::Shape(int index) const {
  return index >= 0 && index < static_cast<int>(_shapes.size()) ? _shapes[index] : 0;
}

void SkinnedRenderer::SetShape(int index, float weight) {
  if (index < 0 || index >= ShapeCount()) return;
  if (static_cast<int>(_shapes.size()) <= index) _shapes.resize(index + 1);
  _shapes[index] = std::clamp(weight, 0.0f, 100.0f);
}

void SkinnedRenderer::FindBones() {
  if (std::exchange(_foundFor, _mesh->Data()) == _mesh->Data()) return;
  std::unordered_map<std::string_view, engine::Transform*> names;
  Name(Root(), names);
  _found.clear();
  for (const MeshBone& bone : _mesh->Data()->Bones) {
    auto found = names.find(bone.Name);
    _found.push_back(found == names.end() ? Ref<engine::Transform>() : Ref<engine::Transform>(found->second));
  }
}

void SkinnedRenderer::Collect(const detail::View& view, detail::DrawList& list) {
  if (!_mesh || !(_drawOffscreen || detail::MeshDrawing::IsSeen(view, Bounds()))) return;
  detail::MeshDrawing::Collect(*this, Root().Position(), view, list);
}

void SkinnedRenderer::Prepare(const detail::DrawEntry& entry, detail::Look& look) {
  if (entry.Part > 0) return;  // once for all passes
  Renderer::Prepare(entry, look);
  if (_bones.empty()) FindBones();
  const auto& transforms = _bones.empty() ? _found : _bones;
  detail::MeshPose pose{_mesh->Data(), {}, {}, detail::MeshDrawing::LineWidth(*this)};
  const std::vector<MeshBone>& bones = pose.Mesh->Bones;
  for (size_t i = 0; i < bones.size(); i++) {
    bool isThere = i < transforms.size() && transforms[i];
    // What hangs on a missing bone follows the figure.
    pose.Bones.push_back(isThere ? transforms[i]->WorldMatrix() * bones[i].FromMesh : Root().WorldMatrix());
  }
  if (pose.Bones.empty()) pose.Bones.push_back(Root().WorldMatrix());
  for (int i = 0; i < ShapeCount(); i++) pose.Shapes.push_back(Shape(i) / 100);
  _drawing.Pose(std::move(pose), look);
}

void SkinnedRenderer::Draw(const detail::View& view, const detail::DrawEntry& entry) {
  _drawing.Draw(*this, view, entry);
}

}  // namespace engine
