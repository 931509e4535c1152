#pragma once
#include <string>

#include "engine/math/Vectors.h"
#include "engine/reflect/Enum.h"

// The shapes of the swing simulation, in the world.
struct SwingColliderBase {
  enum class SwingCollisionType { Sphere, Capsule, Line };

  struct SwingCollision {
    engine::Vec3 Normal;
    engine::Vec3 Position;  // where the moving shape must go so that the two just touch
    std::string ToString() const;
  };

  float Radius = 0;
};
ENUM_NAMES(SwingColliderBase::SwingCollisionType, Sphere, Capsule, Line)

struct SwingSphereCollider : SwingColliderBase {
  engine::Vec3 Position;
};

// Lines too: they differ from capsules only in how their ends are placed.
struct SwingCapsuleCollider : SwingColliderBase {
  engine::Vec3 StartPosition, EndPosition;
};
