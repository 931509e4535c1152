/*
 * Turns the whole-number settings of a collider into scaled lengths, then registers it under the
 * given group.
 */
#include "game/puppet/model/swing/SwingStaticBone.h"

#include "game/puppet/model/swing/SwingManager.h"

REGISTER(SwingStaticBone);

void SwingStaticBone::Initialize(int groupId) {
  Radius = RadiusInt * MeterScale;
  CollisionType = static_cast<SwingColliderBase::SwingCollisionType>(Kind);
  if (Kind == StaticCollisionType::Line) {
    SpanToParent();
  } else {
    Offset = engine::Vec3(OffsetX, OffsetY, OffsetZ) * MeterScale;
  }
  if (Kind == StaticCollisionType::Capsule) {
    engine::Vec3 along(Axis == AxisType::XAxis, Axis == AxisType::YAxis, Axis == AxisType::ZAxis);
    // Half the height less one cap: a height of 0.6 with radius 0.1 gives 0.2 to either side.
    EndPoint = along * (CollisionHeight() * 0.5f - Radius);
    StartPoint = -EndPoint;
  }
  if (auto manager = Leave()) manager->RegisterStaticBone(*this, groupId);
}
