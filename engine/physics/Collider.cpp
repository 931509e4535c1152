/*
 * Turns colliders into solids in world space and finds what a ray hits first. Colliders enter a
 * shared list when they activate and leave it when they deactivate, so Raycast and the contact
 * checks see just the live ones. A solid is built anew from the transform at the moment of the
 * call, so nothing has to be refreshed when an object moves or a field changes.
 */
#include "engine/physics/Collider.h"

#include "engine/animation/LiveList.h"
#include "engine/physics/Solid.h"

namespace engine {

REGISTER(SphereCollider);
REGISTER(CapsuleCollider);
REGISTER(BoxCollider);

namespace {

detail::LiveList<Collider> colliders;

// How much the object and all above it stretch each of its axes.
Vec3 WorldScale(const Transform& transform) {
  const Mat4& world = transform.WorldMatrix();
  return {Length(world.Direction({1, 0, 0})), Length(world.Direction({0, 1, 0})), Length(world.Direction({0, 0, 1}))};
}

detail::Solid Place(const Transform& transform, Vec3 center) {
  return {transform.ToWorld(center), {transform.Right(), transform.Up(), transform.Forward()}};
}

}  // namespace

const detail::LiveList<Collider>& detail::LiveColliders() { return colliders; }

void Collider::OnActivate() { colliders.Add(*this); }
void Collider::OnDeactivate() { colliders.Remove(*this); }

detail::Solid SphereCollider::Shape() const {
  const engine::Transform& transform = *Transform();
  Vec3 scale = WorldScale(transform);
  detail::Solid solid = Place(transform, _center);
  solid.Radius = _radius * std::max({scale.x, scale.y, scale.z});
  solid.IsRound = true;
  return solid;
}

detail::Solid CapsuleCollider::Shape() const {
  const engine::Transform& transform = *Transform();
  Vec3 scale = WorldScale(transform);
  detail::Solid solid = Place(transform, _center);
  // The core of the solid runs along its first axis, so the chosen axis and its stretch move
  // there; the other two then set the radius.
  if (_axis == CapsuleAxis::Y) {
    std::swap(solid.Axes[0], solid.Axes[1]);
    std::swap(scale.x, scale.y);
  } else if (_axis == CapsuleAxis::Z) {
    std::swap(solid.Axes[0], solid.Axes[2]);
    std::swap(scale.x, scale.z);
  }
  solid.Radius = _radius * std::max(scale.y, scale.z);
  // The height includes both caps: unscaled, height 4 and radius 0.5 leave 4 / 2 - 0.5 = 1.5 to
  // each side of the center.
  solid.Extents.x = std::max(_height * scale.x / 2 - solid.Radius, 0.0f);
  solid.IsRound = true;
  return solid;
}

detail::Solid BoxCollider::Shape() const {
  const engine::Transform& transform = *Transform();
  detail::Solid solid = Place(transform, _center);
  Vec3 size = Scale(_size, WorldScale(transform));
  // A negative size would make the half lengths negative.
  solid.Extents = Vec3{std::abs(size.x), std::abs(size.y), std::abs(size.z)} / 2;
  return solid;
}

std::optional<Hit> Raycast(const Ray& ray, float maxLength) {
  Ray straight{ray.Origin, Normalize(ray.Direction)};
  if (straight.Direction == Vec3{}) return {};
  std::optional<Hit> nearest;
  colliders.ForEach([&](Collider& collider) {
    std::optional<float> entry = detail::EntryOf(straight, collider.Shape());
    // Of two at the same distance the one found first stays.
    if (!entry || *entry > maxLength || (nearest && *entry >= nearest->Distance)) return;
    nearest = Hit{collider, straight.At(*entry), *entry};
  });
  return nearest;
}

}  // namespace engine
