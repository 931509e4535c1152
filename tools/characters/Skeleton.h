#pragma once
#include <string>
#include <vector>

#include "tools/characters/Shaping.h"

namespace characters {

// Bones at rest: all look the same way, so only their places count.
class Skeleton {
public:
  struct Bone {
    std::string Name;
    int Parent = -1;
    Vec3 Place;
  };

  int Add(const std::string& name, int parent, Vec3 place);
  // One behind the other along a path; gives them all.
  std::vector<int> AddChain(const std::string& name, int parent, const std::vector<Vec3>& path, int count);
  const std::vector<Bone>& Bones() const { return _bones; }
  Vec3 operator[](int bone) const { return _bones[bone].Place; }

private:
  std::vector<Bone> _bones;
};

// The same for all bodies.
struct BodySkeleton : Skeleton {
  struct Limbs {
    int Shoulder, UpperArm, Forearm, Hand, Thigh, Shin, Foot, Breast, Holder, Stamp;
    std::vector<int> Fingers[5];  // the thumb first
    Vec3 ArmDirection;
    float Side;  // 1 left, -1 right
  };

  BodySkeleton();

  int Hips, Spine, Chest, Neck, Head;
  Limbs Sides[2];              // left, right
  std::vector<int> Skirt[8];   // from the front over the left
  std::vector<int> Ribbon[2];  // the tails of the bow behind

private:
  void AddArm(Limbs& limbs, const std::string& suffix);
  void AddLeg(Limbs& limbs, const std::string& suffix);
};

}  // namespace characters
