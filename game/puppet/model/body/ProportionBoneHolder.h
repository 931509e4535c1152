#pragma once
#include "engine/object/SceneObject.h"
#include "game/puppet/model/fwd.h"

namespace Corvane::Core3d {

// The bones that a proportion changes.
struct ProportionBoneHolder {
  struct HolderBase {
    bool IgnoreParentScale = false;  // RestoreScale undoes the parent's scale

    // The child of that name or path; none below none.
    static Ref<engine::SceneObject> FindParent(const Ref<engine::SceneObject>& g, const std::string& targetName);
    static engine::Vec3 ReverseRatio(engine::Vec3 v) { return {1 / v.x, 1 / v.y, 1 / v.z}; }
    static void Stretch(engine::Transform& bone, engine::Vec3 ratio);
    void RestoreScale(engine::Transform& bone) const;
    FIELDS(IgnoreParentScale)
  };

  struct Standard : HolderBase {
    Ref<engine::SceneObject> Bone;

    bool IsReady() const { return Bone != nullptr; }
    Standard& FindParent(const Ref<engine::SceneObject>& g, const std::string& targetName);
    Standard& RestoreScale();
    Standard& SetScale(engine::Vec3 v);
    Standard& Stretchl(float x, float y, float z);
    Standard& StretchVertical(float ratio) { return Stretchl(ratio, 1, 1); }
    FIELDS_ON(HolderBase, Bone)
  };

  // The right bone gets the mirror image of what the left one gets.
  struct Symmetry : HolderBase {
    Ref<engine::SceneObject> LeftBone, RightBone;

    bool IsReady() const { return LeftBone && RightBone; }
    Symmetry& FindParent(const Ref<engine::SceneObject>& g, const std::string& targetName,
                         const std::string& leftModifier, const std::string& rightModifier);
    // Each below the bone of its side.
    Symmetry& FindParent(const Symmetry& symmetry, const std::string& targetName, const std::string& leftModifier,
                         const std::string& rightModifier);
    Symmetry& RestoreScale();
    Symmetry& SetScale(engine::Vec3 v);
    Symmetry& Stretchl(float x, float y, float z);
    Symmetry& StretchVertical(float ratio) { return Stretchl(ratio, 1, 1); }
    Symmetry& SetlocalPositionZ(float z);
    Symmetry& SetlocalPosition(engine::Vec3 v);
    Symmetry& SetlocalRotation(engine::Vec3 v);
    FIELDS_ON(HolderBase, LeftBone, RightBone)

  private:
    // With the side: 1 left, −1 right.
    Symmetry& ForBoth(const std::function<void(engine::Transform&, float)>& change);
  };
};

}  // namespace Corvane::Core3d
