/*
 * Spans a line collider between the tips of two segments and, on a contact, pushes both tips
 * aside. It only borrows those tips, so UpdateChain has to run again once they have moved.
 */
#include "game/puppet/model/swing/SwingWorkChainBone.h"

#include "game/puppet/model/swing/SwingDynamicBone.h"

SwingWorkChainBone::SwingWorkChainBone(const SwingWorkDynamicBone& from, const SwingWorkDynamicBone& to,
                                       const SwingChain& chain)
    : SwingWorkDynamicBone(*from.DynamicBone, Shape::Line, chain.Radius * SwingBone::MeterScale) {
  IgnoreBack = chain.IgnoreBack;
  ParentBone = from.ParentBone;
  ParentTransform = from.Transform;
  ChildBone = to.ParentBone;
  ChildTransform = to.Transform;
  BoneLength = Distance(ParentBone->Position, ChildBone->Position);
  UpdateChain();
}

void SwingWorkChainBone::UpdateChain() {
  UpdateChainCollider();
  TransformPosition = CapsuleCollider.StartPosition;
  Position = CapsuleCollider.EndPosition;
}

void SwingWorkChainBone::UpdateChainCollision(const SwingColliderBase::SwingCollision& collision) {
  engine::Vec3 start = ParentBone->Position, end = ChildBone->Position;
  engine::Vec3 along = Normalize(end - start), way = collision.Position - start;
  // Only the part square to the line counts. For a line from (0,0,0) to (4,0,0) and a contact
  // position of (1,2,0), both tips are sent 2 along y, and each segment then restores its own
  // length.
  engine::Vec3 aside = way - along * Dot(along, way);
  ParentBone->UpdateDynamicPosition(start + aside);
  ChildBone->UpdateDynamicPosition(end + aside);
  UpdateChainCollider();
}
