#pragma once
#include "game/puppet/model/swing/SwingBone.h"

// A part of the body that the swinging joints of its group stay out of.
class SwingStaticBone : public SwingBone {
public:
  // A line runs from the joint to its parent and takes no offset.
  enum class StaticCollisionType { Sphere, Capsule, Line };
  enum class AxisType { XAxis, YAxis, ZAxis };

  void Initialize(int groupId) override;
  float CollisionHeight() const { return Height * MeterScale; }

  StaticCollisionType Kind = StaticCollisionType::Sphere;
  int OffsetX = 0, OffsetY = 0, OffsetZ = 0;  // along the joint's own axes
  int RadiusInt = 0;
  int Height = 0;  // of a capsule, with its caps
  AxisType Axis = AxisType::XAxis;
  FIELDS_ON(SwingBone, Kind, OffsetX, OffsetY, OffsetZ, RadiusInt, Height, Axis)
};
ENUM_NAMES(SwingStaticBone::StaticCollisionType, Sphere, Capsule, Line)
ENUM_NAMES(SwingStaticBone::AxisType, XAxis, YAxis, ZAxis)
