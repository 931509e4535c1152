#pragma once
#include "engine/engine.h"
#include "game/puppet/model/swing/SwingColliders.h"

class SwingBone;

// What the simulation keeps of a bone: its shape in the world, and a sphere around that for a quick first test.
class SwingWorkBone {
public:
  using Shape = SwingColliderBase::SwingCollisionType;
  static constexpr float FastHitScale = 1.1f;

  void UpdateFastHitCollider();

  engine::Ref<engine::Transform> Transform;
  engine::Ref<SwingBone> Bone;
  Shape CollisionType;
  SwingSphereCollider SphereCollider;    // of a sphere
  SwingCapsuleCollider CapsuleCollider;  // of the others
  engine::Vec3 Position;
  engine::Quat Rotation;
  float FastHitRadius = 0;
  engine::Vec3 FastHitPosition;

protected:
  SwingWorkBone(SwingBone& bone, Shape shape, float radius);
  // A sphere goes to the start.
  void PlaceCollider(engine::Vec3 start, engine::Vec3 end);
};
