/*
 * Draws a mesh that is bent by the transforms of its bones and by weighted shapes. `Pose` collects
 * one matrix for each bone of the mesh and hands them with the weights to `_drawing`, which
 * answers for bounds, visibility and drawing. So `Bounds` and `Collect` pose first, and both check
 * for a mesh before that, as `Pose` needs one.
 */
#include "engine/render/SkinnedRenderer.h"

#include <unordered_map>

#include "engine/object/SceneObject.h"

namespace engine {

REGISTER(SkinnedRenderer);

namespace {

std::vector<const SkinnedRenderer*> liveRenderers;

// Parents come before their children, and of several with the same name the first one found is
// kept.
void Name(Transform& transform, std::unordered_map<std::string_view, Transform*>& names) {
  names.try_emplace(transform.ObjectPointer()->Name(), &transform);
  for (Transform* child : transform.Children()) Name(*child, names);
}

}  // namespace

Transform& SkinnedRenderer::Root() const { return _rootBone ? *_rootBone : *Transform(); }

Bounds SkinnedRenderer::Bounds() const {
  if (!_mesh) return Renderer::Bounds();
  Pose();
  return _drawing.Bounds();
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
  // Weights in between that were not set become 0.
  if (static_cast<int>(_shapes.size()) <= index) _shapes.resize(index + 1);
  _shapes[index] = std::clamp(weight, 0.0f, 100.0f);
}

void SkinnedRenderer::FindBones() const {
  // The search is done again only for other mesh data, not when the transforms change.
  if (_foundFor == _mesh->Data()) return;
  _foundFor = _mesh->Data();
  std::unordered_map<std::string_view, engine::Transform*> names;
  Name(Root(), names);
  _found.clear();
  for (const MeshBone& bone : _mesh->Data()->Bones) {
    auto found = names.find(bone.Name);
    // A bone that isn't found leaves an empty place, so that the indices still match those of the
    // mesh.
    _found.push_back(found == names.end() ? Ref<engine::Transform>() : Ref<engine::Transform>(found->second));
  }
}

void SkinnedRenderer::Pose() const {
  if (_bones.empty()) FindBones();
  const auto& transforms = _bones.empty() ? _found : _bones;
  const std::vector<MeshBone>& bones = _mesh->Data()->Bones;
  static std::vector<Mat4> matrices;
  // At least one, so that a mesh without bones follows the root. The list is shared by all
  // renderers and overwritten by each pose.
  matrices.resize(std::max<size_t>(bones.size(), 1));
  for (size_t i = 0; i < matrices.size(); i++) {
    const engine::Transform* bone = i < bones.size() && i < transforms.size() ? transforms[i].Get() : nullptr;
    // What hangs on a missing bone follows the figure.
    matrices[i] = bone ? bone->WorldMatrix() * bones[i].FromMesh : Root().WorldMatrix();
  }
  _drawing.Pose(_mesh, matrices, _shapes);
}

void SkinnedRenderer::Bend() {
  Pose();
  _drawing.Place(0);
}

void SkinnedRenderer::OnActivate() {
  Renderer::OnActivate();
  liveRenderers.push_back(this);
}

void SkinnedRenderer::OnDeactivate() {
  Renderer::OnDeactivate();
  std::erase(liveRenderers, this);
}

std::vector<const Transform*> SkinnedRenderer::LiveRoots() {
  std::vector<const engine::Transform*> roots;
  for (const SkinnedRenderer* renderer : liveRenderers) {
    // Those without a root bone of their own are left out.
    if (const engine::Transform* root = renderer->_rootBone.Get()) roots.push_back(root);
  }
  return roots;
}

void SkinnedRenderer::Collect(const detail::View& view, detail::DrawList& list) {
  if (!_mesh || !IsShownIn(view)) return;
  Pose();
  // Visibility is judged by the present pose, hence the order.
  if (_drawOffscreen || _drawing.IsSeen(view)) _drawing.Collect(*this, Root(), view, list);
}

void SkinnedRenderer::Prepare(const detail::DrawEntry& entry, detail::Look& look) {
  _drawing.Prepare(*this, entry, look);
}

void SkinnedRenderer::Draw(const detail::View& view, const detail::DrawEntry& entry) {
  _drawing.Draw(*this, view, entry);
}

}  // namespace engine
