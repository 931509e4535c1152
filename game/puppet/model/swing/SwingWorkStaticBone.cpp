/*
 * Rebuilds a body collider in the world from its joint. The offset and end points are read from
 * the bone at each update, while the kind of shape and the radius were taken at construction.
 */
#include "game/puppet/model/swing/SwingWorkStaticBone.h"

#include "game/puppet/model/swing/SwingStaticBone.h"

SwingWorkStaticBone::SwingWorkStaticBone(SwingStaticBone& bone)
    : SwingWorkBone(bone, bone.CollisionType, bone.Radius), StaticBone(bone) {}

void SwingWorkStaticBone::InitializeStaticBone(const engine::Ref<engine::Transform>& parent) {
  ParentTransform = parent;
  UpdateStatic();
}

void SwingWorkStaticBone::UpdateStatic() {
  Rotation = Transform->Rotation();
  engine::Vec3 joint = Transform->Position();
  // A line ignores the offset and, without a parent, shrinks to a point at the joint.
  if (CollisionType == Shape::Line) {
    PlaceCollider(joint, ParentTransform ? ParentTransform->Position() : joint);
  } else if (engine::Vec3 middle = joint + Rotation * Bone->Offset; CollisionType == Shape::Capsule) {
    PlaceCollider(middle + Rotation * Bone->StartPoint, middle + Rotation * Bone->EndPoint);
  } else {
    PlaceCollider(middle, middle);
  }
  // PlaceCollider has just set FastHitPosition, so this must come last.
  Position = FastHitPosition;
}
