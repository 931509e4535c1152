#pragma once
#include <limits>
#include <optional>

#include "engine/object/Transform.h"
#include "engine/reflect/Enum.h"

namespace engine {

namespace detail {
struct Solid;
template <class T>
class LiveList;
}  // namespace detail

// A shape that rays hit and that may touch others. It moves and grows with its object. Where a trigger begins to touch
// another collider and one of the two belongs to a Body, Component::OnContact tells the objects of both and of their
// bodies; colliders of one body do not meet.
class Collider : public Component {
public:
  bool IsTrigger() const { return _isTrigger; }
  void SetIsTrigger(bool isTrigger) { _isTrigger = isTrigger; }

  // In the world, for engine code.
  virtual detail::Solid Shape() const = 0;

  void OnActivate() override;
  void OnDeactivate() override;
  FIELDS(AS(IsTrigger, _isTrigger))

private:
  bool _isTrigger = false;
};

class SphereCollider : public Collider {
public:
  Vec3 Center() const { return _center; }
  void SetCenter(Vec3 center) { _center = center; }
  float Radius() const { return _radius; }
  void SetRadius(float radius) { _radius = radius; }

  detail::Solid Shape() const override;
  FIELDS_ON(Collider, AS(Center, _center), AS(Radius, _radius))

private:
  Vec3 _center;
  float _radius = 0.5f;
};

enum class CapsuleAxis { X, Y, Z };
ENUM_NAMES(CapsuleAxis, X, Y, Z)

class CapsuleCollider : public Collider {
public:
  Vec3 Center() const { return _center; }
  void SetCenter(Vec3 center) { _center = center; }
  float Radius() const { return _radius; }
  void SetRadius(float radius) { _radius = radius; }
  // With both caps; a sphere when that is less than they need.
  float Height() const { return _height; }
  void SetHeight(float height) { _height = height; }
  CapsuleAxis Axis() const { return _axis; }
  void SetAxis(CapsuleAxis axis) { _axis = axis; }

  detail::Solid Shape() const override;
  FIELDS_ON(Collider, AS(Center, _center), AS(Radius, _radius), AS(Height, _height), AS(Axis, _axis))

private:
  Vec3 _center;
  float _radius = 0.5f;
  float _height = 1;
  CapsuleAxis _axis = CapsuleAxis::Y;
};

class BoxCollider : public Collider {
public:
  Vec3 Center() const { return _center; }
  void SetCenter(Vec3 center) { _center = center; }
  Vec3 Size() const { return _size; }
  void SetSize(Vec3 size) { _size = size; }

  detail::Solid Shape() const override;
  FIELDS_ON(Collider, AS(Center, _center), AS(Size, _size))

private:
  Vec3 _center;
  Vec3 _size{1, 1, 1};
};

struct Hit {
  Ref<engine::Collider> Collider;
  Vec3 Point;
  float Distance = 0;
};

// The nearest of all enabled colliders on active objects, triggers too. One that the ray starts in is not hit.
std::optional<Hit> Raycast(const Ray& ray, float maxLength = std::numeric_limits<float>::infinity());

namespace detail {
const LiveList<Collider>& LiveColliders();
}

}  // namespace engine
