#pragma once
#include "engine/object/Component.h"

namespace engine {

class SkeletonGraphic2D;

// Keeps its object at the place and the angle of a bone.
class BoneFollower2D : public Component {
public:
  void OnLate() override;

  Ref<SkeletonGraphic2D> Skeleton;
  std::string Bone;
  FIELDS(Skeleton, Bone)
};

}  // namespace engine
