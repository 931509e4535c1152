#pragma once
#include "engine/engine.h"
#include "game/puppet/model/swing/SwingColliders.h"

class SwingManager;

// A joint that takes part in the swing simulation, from Initialize on until it is removed.
class SwingBone : public engine::Component {
public:
  static constexpr float MeterScale = 0.001f;  // the whole-number settings count thousandths

  void OnCreate() override;
  void OnRemove() override;
  // Bones of one group swing and collide together. A second call moves the bone; a copy needs a call of its own.
  virtual void Initialize(int /*groupId*/) {}

  engine::Ref<SwingManager> Manager;
  // Initialize fills these from the settings of each kind.
  SwingColliderBase::SwingCollisionType CollisionType = SwingColliderBase::SwingCollisionType::Sphere;
  float Radius = 0;
  engine::Vec3 Offset, StartPoint, EndPoint;

protected:
  void SpanToParent();
  // Leaves its group and gives the manager that it can enter one at; none while the app quits.
  engine::Ref<SwingManager> Leave();

  FIELDS(CollisionType, Radius, Offset, StartPoint, EndPoint)
};
