/*
 * Finds bones by name below a given object and changes their local scale, position or rotation,
 * for one bone or for a left and right pair. Changes to a pair run through ForBoth, which hands
 * over a sign for the side so that one set of values mirrors itself. The setters return the
 * holder, so calls can be chained. A search must have found its bones before any setter runs,
 * since the setters use them without a check; IsReady tells whether it did.
 */
#include "game/puppet/model/body/ProportionBoneHolder.h"

namespace Corvane::Core3d {

Ref<engine::SceneObject> ProportionBoneHolder::HolderBase::FindParent(const Ref<engine::SceneObject>& g,
                                                                      const std::string& targetName) {
  Ref<engine::Transform> found = g ? g->Transform()->Find(targetName) : nullptr;
  return found ? found->SceneObject() : nullptr;
}

// Starts from the scale that the bone has now, so repeated calls build on each other, while
// SetScale replaces what was there.
void ProportionBoneHolder::HolderBase::Stretch(engine::Transform& bone, engine::Vec3 ratio) {
  bone.SetLocalScale(engine::Scale(bone.LocalScale(), ratio));
}

// Reads only the direct parent's local scale, so the parent must have its final scale before this
// runs. A parent at 1.2 gives 1 / 1.2, about 0.83, and the two cancel out; a parent scale of 0 has
// no usable reciprocal.
void ProportionBoneHolder::HolderBase::RestoreScale(engine::Transform& bone) const {
  bool undoesParent = IgnoreParentScale && bone.Parent();
  bone.SetLocalScale(undoesParent ? ReverseRatio(bone.Parent()->LocalScale()) : engine::Vec3{1, 1, 1});
}

auto ProportionBoneHolder::Standard::FindParent(const Ref<engine::SceneObject>& g, const std::string& targetName)
    -> Standard& {
  Bone = HolderBase::FindParent(g, targetName);
  return *this;
}

auto ProportionBoneHolder::Standard::RestoreScale() -> Standard& {
  HolderBase::RestoreScale(*Bone->Transform());
  return *this;
}

auto ProportionBoneHolder::Standard::SetScale(engine::Vec3 v) -> Standard& {
  Bone->Transform()->SetLocalScale(v);
  return *this;
}

auto ProportionBoneHolder::Standard::Stretchl(float x, float y, float z) -> Standard& {
  Stretch(*Bone->Transform(), {x, y, z});
  return *this;
}

auto ProportionBoneHolder::Symmetry::FindParent(const Ref<engine::SceneObject>& g, const std::string& targetName,
                                                const std::string& leftModifier, const std::string& rightModifier)
    -> Symmetry& {
  // Both sides start at the same object, so the search for a pair below a pair serves here too.
  Symmetry both;
  both.LeftBone = both.RightBone = g;
  return FindParent(both, targetName, leftModifier, rightModifier);
}

auto ProportionBoneHolder::Symmetry::FindParent(const Symmetry& symmetry, const std::string& targetName,
                                                const std::string& leftModifier, const std::string& rightModifier)
    -> Symmetry& {
  // Each side reads only the bone of its own side, so a holder may even be passed to itself to go
  // one level down.
  LeftBone = HolderBase::FindParent(symmetry.LeftBone, targetName + leftModifier);
  RightBone = HolderBase::FindParent(symmetry.RightBone, targetName + rightModifier);
  return *this;
}

auto ProportionBoneHolder::Symmetry::RestoreScale() -> Symmetry& {
  return ForBoth([&](engine::Transform& bone, float) { HolderBase::RestoreScale(bone); });
}

auto ProportionBoneHolder::Symmetry::SetScale(engine::Vec3 v) -> Symmetry& {
  return ForBoth([&](engine::Transform& bone, float) { bone.SetLocalScale(v); });
}

auto ProportionBoneHolder::Symmetry::Stretchl(float x, float y, float z) -> Symmetry& {
  return ForBoth([&](engine::Transform& bone, float) { Stretch(bone, {x, y, z}); });
}

auto ProportionBoneHolder::Symmetry::SetlocalPositionZ(float z) -> Symmetry& {
  return ForBoth([&](engine::Transform& bone, float side) {
    bone.SetLocalPosition(engine::Vec3(bone.LocalPosition().XY(), z * side));
  });
}

auto ProportionBoneHolder::Symmetry::SetlocalPosition(engine::Vec3 v) -> Symmetry& {
  return ForBoth([&](engine::Transform& bone, float side) { bone.SetLocalPosition({v.x, v.y, v.z * side}); });
}

auto ProportionBoneHolder::Symmetry::SetlocalRotation(engine::Vec3 v) -> Symmetry& {
  // The mirror lies across local z: turns about x and y change sign on the right, a turn about z
  // does not. {0, 0, 10} is therefore the same on both sides.
  return ForBoth([&](engine::Transform& bone, float side) { bone.SetLocalEuler({v.x * side, v.y * side, v.z}); });
}

auto ProportionBoneHolder::Symmetry::ForBoth(const std::function<void(engine::Transform&, float)>& change)
    -> Symmetry& {
  change(*LeftBone->Transform(), 1);
  change(*RightBone->Transform(), -1);
  return *this;
}

}  // namespace Corvane::Core3d
