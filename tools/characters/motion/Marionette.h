#pragma once
#include "tools/characters/shaping/Skeleton.h"

namespace characters {

// A pose in the making, at first that of rest. Parents are posed before their children.
class Marionette {
public:
  explicit Marionette(const Skeleton& skeleton) : _skeleton(skeleton) {
    for (const Skeleton::Bone& bone : skeleton.Bones()) Joints.push_back({bone.Place});
  }

  // Carried by its parent, and turned further by these degrees.
  Joint& Turn(int bone, Vec3 degrees = {}) {
    const Quat turn = Quat::FromEuler(degrees);
    const bool isRoot = _skeleton.Bones()[bone].Parent < 0;
    return Joints[bone] = isRoot ? Joint{_skeleton[bone], turn} : _skeleton.Following(Joints, bone, turn);
  }

  std::vector<Joint> Joints;

private:
  const Skeleton& _skeleton;
};

}  // namespace characters
