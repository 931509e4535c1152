/*
 * Places a bone's collision shape in the world and derives from it the sphere that the quick first
 * test compares.
 */
#include "game/puppet/model/swing/SwingWorkBone.h"

#include "game/puppet/model/swing/SwingBone.h"

SwingWorkBone::SwingWorkBone(SwingBone& bone, Shape shape, float radius)
    : Transform(bone.Transform()), Bone(bone), CollisionType(shape) {
  SphereCollider.Radius = CapsuleCollider.Radius = radius;
}

void SwingWorkBone::PlaceCollider(engine::Vec3 start, engine::Vec3 end) {
  SphereCollider.Position = CapsuleCollider.StartPosition = start;
  CapsuleCollider.EndPosition = end;
  UpdateFastHitCollider();
}

void SwingWorkBone::UpdateFastHitCollider() {
  if (CollisionType == Shape::Sphere) {
    FastHitPosition = SphereCollider.Position;
    FastHitRadius = SphereCollider.Radius * FastHitScale;
  } else {
    engine::Vec3 start = CapsuleCollider.StartPosition, end = CapsuleCollider.EndPosition;
    FastHitPosition = (start + end) * 0.5f;
    // Half the axis plus the radius reaches the far end of either cap. An axis of 4 with a radius
    // of 1 gives (2 + 1) * 1.1 = 3.3.
    FastHitRadius = (Distance(start, end) * 0.5f + CapsuleCollider.Radius) * FastHitScale;
  }
}
