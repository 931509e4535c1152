#pragma once
#include "game/puppet/model/swing/SwingWorkBone.h"

class SwingStaticBone;

// A collider of the body. Position is its middle.
class SwingWorkStaticBone : public SwingWorkBone {
public:
  explicit SwingWorkStaticBone(SwingStaticBone& bone);
  void InitializeStaticBone(const engine::Ref<engine::Transform>& parent);
  // Follows the joint.
  void UpdateStatic();

  engine::Ref<SwingStaticBone> StaticBone;
  engine::Ref<engine::Transform> ParentTransform;
};
