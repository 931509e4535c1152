#pragma once
#include "game/puppet/model/swing/SwingWorkChainBone.h"

// The solver of one group. Its collision tests are in SwingWorkCollision.cpp.
class SwingWork {
public:
  using Collision = SwingColliderBase::SwingCollision;
  using Sphere = SwingSphereCollider;
  using Capsule = SwingCapsuleCollider;

  SwingWork() = default;
  SwingWork(const SwingWork&) = delete;  // its records point to each other
  SwingWork& operator=(const SwingWork&) = delete;
  virtual ~SwingWork() = default;

  // The swinging bones come in ascending Order.
  void UpdateBoneList(const std::vector<engine::Ref<SwingDynamicBone>>& dynamicBones,
                      const std::vector<engine::Ref<SwingStaticBone>>& staticBones);
  // Gives the joints back in their rest pose, or the next build would take their swing for it.
  void Clear();
  // One step, which is one frame however long that took. Allocates nothing.
  void UpdateTransform();
  void ResetForce();
  // By depth, the shallowest first.
  const std::vector<std::vector<SwingWorkDynamicBone>>& GetDynamicBones() const { return _dynamicOrderList; }
  const std::vector<std::vector<SwingWorkChainBone>>& GetChainBones() const { return _chainOrderList; }

  // Against all colliders of the body; several contacts are averaged. Validation drops one at the segment's own pivot.
  bool CheckDynamicCollision(const SwingWorkDynamicBone& bone, Collision& collision, bool useValidation) const;
  bool CheckCollision(const SwingWorkBone& from, const SwingWorkBone& target, Collision& collision) const;

  // The first shape moves, the second stands.
  bool ProcessSphereToSphere(const Sphere& from, const Sphere& target, Collision& collision) const;
  bool ProcessSphereToCapsule(const Sphere& from, const Capsule& target, Collision& collision) const;
  bool ProcessCapsuleToSphere(const Capsule& from, const Sphere& target, Collision& collision) const;
  bool ProcessCapsuleToCapsule(const Capsule& from, const Capsule& target, Collision& collision) const;

protected:
  virtual bool CheckFastCollision(const SwingWorkBone& from, const SwingWorkBone& target) const;
  virtual bool CollisionSphereSphere(const Sphere& a, const Sphere& b, Collision& collision) const;
  // Gives the nearest point of the capsule's axis, not yet pushed out.
  virtual bool CollisionSphereCapsule(const Sphere& sphere, const Capsule& capsule, Collision& collision) const;
  virtual bool CollisionCapsuleCapsule(const Capsule& a, const Capsule& b, Collision& collision) const;

private:
  using RecordsByJoint = std::unordered_map<engine::Ref<engine::Transform>, SwingWorkDynamicBone*>;

  RecordsByJoint JoinStrands();
  void LinkStrands(const RecordsByJoint& records);
  void CollideLinks(std::vector<SwingWorkChainBone>& links);

  std::vector<std::vector<SwingWorkDynamicBone>> _dynamicOrderList;
  std::vector<std::vector<SwingWorkChainBone>> _chainOrderList;  // one for each depth
  std::vector<SwingWorkStaticBone> _staticList;
  std::span<const SwingWorkStaticBone> _checkList;
  Collision _swingCollision;
};
