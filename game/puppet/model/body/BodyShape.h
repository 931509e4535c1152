#pragma once
#include "game/puppet/model/body/ProportionBoneHolder.h"

namespace Corvane::Core3d {

// The main bones of a humanoid skeleton.
class BodyShape {
public:
  enum class Part {
    Root,
    Head,
    Neck,
    Chest,
    Spine,
    Hips,
    RightShoulder,
    LeftShoulder,
    RightUpperArm,
    LeftUpperArm,
    RightForeArm,
    LeftForeArm,
    RightHand,
    LeftHand,
    RightThigh,
    LeftThigh,
    RightShin,
    LeftShin,
    RightFoot,
    LeftFoot,
    RightBreast,
    LeftBreast
  };

  // The names of the bones.
  struct Tag {
    static constexpr const char *Head = "head", *Neck = "neck", *Chest = "chest", *Spine = "spine", *Hips = "hips";
    static constexpr const char *Shoulder = "shoulder", *UpperArm = "upper_arm", *ForeArm = "forearm", *Hand = "hand";
    static constexpr const char *Thigh = "thigh", *Shin = "shin", *Foot = "foot", *Breast = "breast";
    static constexpr const char *Left = "_L", *Right = "_R";
  };

  Ref<engine::SceneObject> Root;
  ProportionBoneHolder::Standard Head, Neck, Chest, Spine, Hips;
  ProportionBoneHolder::Symmetry Shoulder, UpperArm, ForeArm, Hand, Thigh, Shin, Foot, Breast;

  // Every bone was there at the last Initialization.
  bool IsReady() const { return _isReady; }
  void Initialization();
  // Finds each bone among the children of the one that carries it; below its own root when none is given.
  BodyShape& AutoMapping(const Ref<engine::SceneObject>& root = {});
  // None when the skeleton lacks it.
  Ref<engine::Transform> OrderWith(Part part) const;

private:
  // In the order of Part.
  std::vector<Ref<engine::SceneObject>> AllBones() const;

  bool _isReady = false;
  FIELDS(Root, Head, Neck, Chest, Spine, Hips, Shoulder, UpperArm, ForeArm, Hand, Thigh, Shin, Foot, Breast)
};
ENUM_NAMES(BodyShape::Part, Root, Head, Neck, Chest, Spine, Hips, RightShoulder, LeftShoulder, RightUpperArm,
           LeftUpperArm, RightForeArm, LeftForeArm, RightHand, LeftHand, RightThigh, LeftThigh, RightShin, LeftShin,
           RightFoot, LeftFoot, RightBreast, LeftBreast)

}  // namespace Corvane::Core3d
