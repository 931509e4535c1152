/*
 * Collects the main bones of a humanoid skeleton by walking down from the root, and hands them out
 * by Part. AutoMapping fills the fields, Initialization then checks that none is missing, and
 * OrderWith turns a Part into an index into the list that AllBones builds anew on each call.
 */
#include "game/puppet/model/body/BodyShape.h"

#include "game/puppet/model/base/Pieces.h"

namespace Corvane::Core3d {

void BodyShape::Initialization() {
  _isReady = std::ranges::all_of(AllBones(), [](const Ref<engine::SceneObject>& bone) { return bone != nullptr; });
}

BodyShape& BodyShape::AutoMapping(const Ref<engine::SceneObject>& root) {
  if (root) Root = root;
  if (!Root) {
    engine::Log::Error("Root is null ... ");
    return *this;
  }
  auto findPair = [](ProportionBoneHolder::Symmetry& pair, const auto& parent, const char* name) {
    pair.FindParent(parent, name, Tag::Left, Tag::Right);
  };
  // Each search starts at a bone that an earlier line has found, so parents must stay before
  // children: the hands need the forearms, and the thighs need the hips.
  Hips.FindParent(Root, Tag::Hips);
  Spine.FindParent(Hips.Bone, Tag::Spine);
  Chest.FindParent(Spine.Bone, Tag::Chest);
  Neck.FindParent(Chest.Bone, Tag::Neck);
  Head.FindParent(Neck.Bone, Tag::Head);
  findPair(Thigh, Hips.Bone, Tag::Thigh);
  findPair(Shin, Thigh, Tag::Shin);
  findPair(Foot, Shin, Tag::Foot);
  findPair(Shoulder, Chest.Bone, Tag::Shoulder);
  findPair(UpperArm, Shoulder, Tag::UpperArm);
  findPair(ForeArm, UpperArm, Tag::ForeArm);
  findPair(Hand, ForeArm, Tag::Hand);
  findPair(Breast, Chest.Bone, Tag::Breast);
  return *this;
}

Ref<engine::Transform> BodyShape::OrderWith(Part part) const {
  std::vector<Ref<engine::SceneObject>> bones = AllBones();
  auto index = static_cast<size_t>(part);
  return index < bones.size() ? TransformOf(bones[index]) : nullptr;
}

std::vector<Ref<engine::SceneObject>> BodyShape::AllBones() const {
  // Must match Part entry for entry, right before left in each pair. The root and five single
  // bones take 0 to 5, so LeftHand, in the fourth pair, is 6 + 2 * 3 + 1 = 13.
  std::vector bones{Root, Head.Bone, Neck.Bone, Chest.Bone, Spine.Bone, Hips.Bone};
  for (const auto* pair : {&Shoulder, &UpperArm, &ForeArm, &Hand, &Thigh, &Shin, &Foot, &Breast}) {
    bones.insert(bones.end(), {pair->RightBone, pair->LeftBone});
  }
  return bones;
}

}  // namespace Corvane::Core3d
