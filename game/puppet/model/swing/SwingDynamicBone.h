#pragma once
#include "game/puppet/model/swing/SwingBone.h"
#include "game/puppet/model/swing/SwingChain.h"

// A joint of hair, a skirt or a ribbon. It swings the segment to its child, which needs a SwingDynamicBone too.
class SwingDynamicBone : public SwingBone {
public:
  // What collides: the tip of the segment, or all of it.
  enum class DynamicCollisionType { Sphere = 0, Line = 2 };

  void Initialize(int groupId) override;
  virtual int CompareTo(const SwingDynamicBone& other) const { return Order - other.Order; }
  void UpdateOrder() { Order = GetOrder(); }
  // How many transforms lie from the root down to this joint, both counted.
  int GetOrder() const { return Transform()->Depth() + 1; }

  DynamicCollisionType Kind = DynamicCollisionType::Sphere;
  float StiffnessForce = 0.05f;  // units by which a step pulls the tip along the rest direction
  float DragForce = 0.1f;        // the share of its speed that the tip loses in a step
  float Mass = 1;                // hundredths of a unit by which a step pulls the tip down
  int RadiusInt = 0;
  bool IgnoreBack = false;  // is never pushed out on the far side of a collider
  std::vector<SwingChain> ChainList;
  int Order = 0;
  FIELDS_ON(SwingBone, Kind, StiffnessForce, DragForce, Mass, RadiusInt, IgnoreBack, ChainList, Order)
};
ENUM_NAMES(SwingDynamicBone::DynamicCollisionType, Sphere, Line)
