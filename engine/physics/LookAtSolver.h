#pragma once
#include <vector>

#include "engine/object/Transform.h"

namespace engine {

// Turns spine, head and eyes towards a target after everything else has posed them, and takes that back before the
// next frame poses them anew. Bones are given while the model stands in its rest pose and faces where the object of
// the solver does; entries without a bone are skipped.
class LookAtSolver : public Component {
public:
  using Bone = Ref<engine::Transform>;

  const Bone& HeadBone() const { return _headBone; }
  void SetHeadBone(const Bone& bone);
  // From the hips up.
  const std::vector<Bone>& SpineBones() const { return _spineBones; }
  void SetSpineBones(std::vector<Bone> bones);
  void SetEyeBones(std::vector<Bone> bones);
  const Ref<engine::Transform>& Target() const { return _target; }
  void SetTarget(const Ref<engine::Transform>& target) { _target = target; }

  // How much of the way to the target a part turns, 0…1; the overall weight counts for all parts.
  float Weight() const { return _weight; }
  void SetWeight(float weight) { _weight = weight; }
  float BodyWeight() const { return _bodyWeight; }
  float HeadWeight() const { return _headWeight; }
  float EyeWeight() const { return _eyeWeight; }
  void SetWeights(float all, float body, float head, float eyes);

  // How far a part may look aside from what carries it: 0 = anywhere, 0.5 = 90 degrees, 1 = only ahead.
  float Clamp() const { return _clamp; }
  void SetClamp(float clamp) { _clamp = clamp; }
  float HeadClamp() const { return _headClamp; }
  void SetHeadClamp(float clamp) { _headClamp = clamp; }
  void SetEyeClamp(float clamp) { _eyeClamp = clamp; }
  // 0 = stops dead at the clamp, 1 = slows down on the way there.
  float ClampSmoothing() const { return _clampSmoothing; }
  void SetClampSmoothing(float smoothing) { _clampSmoothing = smoothing; }

  void OnCreate() override;
  void OnActivate() override;
  void OnDeactivate() override;
  // For the frame.
  void Solve() const;

  FIELDS(AS(HeadBone, _headBone), AS(SpineBones, _spineBones), AS(EyeBones, _eyeBones), AS(Target, _target),
         AS(Weight, _weight), AS(BodyWeight, _bodyWeight), AS(HeadWeight, _headWeight), AS(EyeWeight, _eyeWeight),
         AS(Clamp, _clamp), AS(HeadClamp, _headClamp), AS(EyeClamp, _eyeClamp), AS(ClampSmoothing, _clampSmoothing),
         _headFront, _spineFronts, _eyeFronts)

private:
  Vec3 FrontOf(const Bone& bone) const;
  std::vector<Vec3> FrontsOf(const std::vector<Bone>& bones) const;
  Vec3 Limit(Vec3 direction, Vec3 ahead, float clamp) const;
  Vec3 TurnSpine(Vec3 ahead) const;

  Bone _headBone;
  std::vector<Bone> _spineBones, _eyeBones;
  Ref<engine::Transform> _target;
  float _weight = 1, _bodyWeight = 0.5f, _headWeight = 0.5f, _eyeWeight = 1;
  float _clamp = 0.5f, _headClamp = 0.5f, _eyeClamp = 0.5f, _clampSmoothing = 1;
  // Where the model's front lies for each bone. Copies bring it along, since they may be made in any pose.
  Vec3 _headFront;
  std::vector<Vec3> _spineFronts, _eyeFronts;
};

}  // namespace engine
