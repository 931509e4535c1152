#pragma once
#include <span>
#include <unordered_map>

#include "game/puppet/model/swing/SwingWorkStaticBone.h"

class SwingDynamicBone;

// The segment from a swinging joint to its child. TransformPosition is its pivot, Position its simulated tip.
class SwingWorkDynamicBone : public SwingWorkBone {
public:
  explicit SwingWorkDynamicBone(SwingDynamicBone& bone);
  // Takes the present pose as the rest pose. Either record may be missing.
  void InitializeDynamicBone(SwingWorkDynamicBone* child, SwingWorkDynamicBone* parent,
                             const engine::Ref<engine::Transform>& parentTransform);
  // Notes on which side of each collider it rests.
  void InitializeCheckList(std::span<const SwingWorkStaticBone> check);
  // True when that position lies on the other side of the collider, and such contacts are to be ignored.
  bool CheckBackPosition(const SwingWorkBone& target, engine::Vec3 position) const;

  // Moves the tip by one step; false for the end of a strand, which has none. The parent must have been applied.
  bool UpdateDynamic(engine::Vec3 outerForce, float stiffnessScale);
  // Turns the joint towards the tip.
  void ApplyDynamic(float ratio);
  void ResetForce();
  // Takes the swing out of the joint for good, unless somebody else has posed it since.
  void Release();

  // Moves the tip towards the position and keeps the length.
  void UpdateDynamicPosition(engine::Vec3 position);
  void UpdateDynamicCollision(const SwingColliderBase::SwingCollision& collision);
  void UpdateDynamicCollider() { PlaceCollider(Position, TransformPosition); }
  void SetHitFlag(bool hit);

  engine::Ref<SwingDynamicBone> DynamicBone;
  bool IsHit = false;
  bool IsDynamic = false;
  // The records of a group come and go together.
  SwingWorkDynamicBone* ChildBone = nullptr;
  SwingWorkDynamicBone* ParentBone = nullptr;
  engine::Ref<engine::Transform> ChildTransform, ParentTransform;
  engine::Vec3 PrevPosition;
  engine::Vec3 BoneAxis;  // in the joint's own frame
  float BoneLength = 0;
  engine::Vec3 TransformPosition;
  bool IgnoreBack = false;

protected:
  SwingWorkDynamicBone(SwingDynamicBone& bone, Shape shape, float radius);

private:
  void NoteRide(const engine::Transform* parent);
  void Follow();
  bool HasTip() const { return IsDynamic && ChildTransform; }
  engine::Vec3 SideOf(const SwingWorkBone& target, engine::Vec3 position) const;
  void Turn(engine::Quat localRotation);

  engine::Quat _startLocalRotation;
  engine::Quat _appliedLocalRotation;
  engine::Quat _parentRotation;                           // in the world, during this step
  engine::Mat4 _carrier;                                  // what the strand hangs on, in the last step
  engine::Mat4 _ride;                                     // how that has moved since
  std::unordered_map<int, engine::Vec3> _checkCrossList;  // by the id of the collider's bone
};
