#pragma once
#include <optional>
#include <string>
#include <vector>

#include "tools/characters/shaping/Shaping.h"

namespace characters {

// How a bone stands in the figure.
struct Joint {
  Vec3 Place;
  Quat Turn;
  Vec3 Size{1, 1, 1};  // its own; nothing that is posed hangs on a bone that stretches
};

// As seen from another one.
Joint Relative(const Joint& joint, const Joint& to);

// Bones at rest. All that motions turn look the same way.
class Skeleton {
public:
  struct Bone {
    std::string Name;
    int Parent = -1;
    Vec3 Place;
    std::optional<Vec3> End;  // of the last one of a chain
    Quat Turn;
    // Motions turn all bones but those that swing by themselves and the fixed ones. Some they also move or scale.
    bool Swings = false, IsFixed = false, Slides = false, Stretches = false;
  };

  int Add(const std::string& name, int parent, Vec3 place);
  // One behind the other along a path; gives them all.
  std::vector<int> AddChain(const std::string& name, int parent, const std::vector<Vec3>& path, int count);
  std::vector<int> AddSwingingChain(const std::string& name, int parent, const std::vector<Vec3>& path, int count);
  const std::vector<Bone>& Bones() const { return _bones; }
  Vec3 operator[](int bone) const { return _bones[bone].Place; }
  Bone& Edit(int bone) { return _bones[bone]; }
  // "hips/spine"
  std::string PathOf(int bone) const;
  // Where the bone is carried by its parent, turned further.
  Joint Following(const std::vector<Joint>& joints, int bone, Quat further = {}) const;

private:
  std::vector<Bone> _bones;
};

// The same for all bodies.
struct BodySkeleton : Skeleton {
  struct Limbs {
    int Shoulder, UpperArm, Forearm, Hand, Thigh, Shin, Foot, Breast, Holder, Stamp;
    std::vector<int> Fingers[5];  // the thumb first
    Vec3 ArmDirection, BackOfHand;
    float Side;  // 1 left, -1 right
  };

  static constexpr const char* FingerNames[5] = {"thumb", "index", "middle", "ring", "little"};

  BodySkeleton();

  int Hips, Spine, Chest, Neck, Head;
  Limbs Sides[2];              // left, right
  int SkirtRoots[8];           // motions lift them; from the front over the left
  std::vector<int> Skirt[8];   // swing below those
  std::vector<int> Ribbon[2];  // the tails of the bow behind

private:
  void AddArm(Limbs& limbs, const std::string& suffix);
  void AddFinger(Limbs& limbs, int finger, const std::string& name);
  void AddLeg(Limbs& limbs, const std::string& suffix);
  void AddSkirt();
};

const BodySkeleton& SkeletonOfBodies();

}  // namespace characters
