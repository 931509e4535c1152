/*
 * Turns a bone's settings into the values of the simulation and enters it into a group; one
 * without a parent destroys itself instead.
 */
#include "game/puppet/model/swing/SwingDynamicBone.h"

#include "game/puppet/model/swing/SwingManager.h"

REGISTER(SwingDynamicBone);

void SwingDynamicBone::Initialize(int groupId) {
  if (!Transform()->Parent()) {
    engine::Log::Warning("回転量を見る親ターゲットが見つからないため削除します");
    return engine::Destroy(this);
  }
  // The cast holds because Sphere is 0 and Line is 2 in both enums.
  CollisionType = static_cast<SwingColliderBase::SwingCollisionType>(Kind);
  Radius = RadiusInt * MeterScale;
  Offset = {};
  if (Kind == DynamicCollisionType::Line) SpanToParent();
  UpdateOrder();
  if (auto manager = Leave()) manager->RegisterDynamicBone(*this, groupId);
}
