#pragma once
#include <vector>

#include "engine/animation/Clip.h"
#include "engine/object/Transform.h"

namespace engine::detail {

// The bones below one object, on which any number of clips are laid by their weights.
class BoneBlend {
public:
  // For each bone of a clip its place here.
  using Places = std::vector<int>;

  // Bones that are not there are passed over.
  Places Find(const Transform& root, const Clip& clip);
  void Add(const Clip& clip, const Places& places, float time, float weight);
  // Moves the bones to the average of what was added since the last call. A share below 1 goes that part of the way.
  void Show(float share = 1);

private:
  struct Sum {
    Vec4 Value;
    float Weight = 0;
  };
  struct Bone {
    Ref<engine::Transform> Transform;
    Sum Position, Rotation, Scale;
  };

  std::vector<Bone> _bones;
};

}  // namespace engine::detail
