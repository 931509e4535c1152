#pragma once
#include "engine/object/SceneObject.h"
#include "game/puppet/model/fwd.h"

namespace Corvane::Core3d {

// The places of a skeleton that code needs.
struct BoneSet {
  Ref<engine::SceneObject> JointRoot;
  Ref<engine::SceneObject> EffectAttach;  // carries the effects that name no joint; active while the puppet is shown
  FIELDS(JointRoot, EffectAttach)
};
using OneSkinBoneSet = BoneSet;

struct HumanoidBoneSet : BoneSet {
  struct Pair {
    Ref<engine::SceneObject> Left, Right;
    FIELDS(Left, Right)
  };

  Ref<engine::SceneObject> Hips, Chest, Head;
  Pair Weapon, Shoulder, Ankle;
  FIELDS_ON(BoneSet, Hips, Chest, Head, Weapon, Shoulder, Ankle)
};

}  // namespace Corvane::Core3d
