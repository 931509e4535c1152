/*
 * Tells whether a moving bone touches the colliders of the body, and where it would have to go. A
 * cheap test of the surrounding spheres comes first, then one chosen by the two shapes. Its normal
 * points from the standing shape to the moving one, and its position is where the moving centre or
 * axis point would just touch. CheckDynamicCollision does this for the whole check list and
 * averages what it finds. No bone is moved here; the caller acts on the Collision it gets back.
 */
#include <limits>

#include "engine/math/Numbers.h"
#include "game/puppet/model/swing/SwingManager.h"
#include "game/puppet/model/swing/SwingWork.h"

using engine::Vec3;
using Shape = SwingWorkBone::Shape;

namespace {

constexpr float Epsilon = SwingManager::Epsilon;

float Share(float value) { return engine::Clamp(value, 0, 1); }

// False for a not-a-number.
bool IsWithin(Vec3 way, float distance) { return Dot(way, way) <= distance * distance; }

// With the centres 1 apart and a distance of 3, the position lies 3 from the fixed centre, on the
// side of the moving one. Centres that coincide have no direction: the normal stays zero and the
// position is the fixed centre. On false the collision is left as it was.
bool PushApart(Vec3 moving, Vec3 fixed, float distance, SwingWork::Collision& collision) {
  Vec3 way = moving - fixed;
  if (!IsWithin(way, distance)) return false;
  float length = Length(way);
  collision.Normal = length > Epsilon ? way / length : Vec3();
  collision.Position = fixed + collision.Normal * distance;
  return true;
}

// How far along the segments p + first * s and q + second * t they come nearest; `between` is p - q.
std::pair<float, float> NearestShares(Vec3 first, Vec3 second, Vec3 between) {
  float a = Dot(first, first), e = Dot(second, second), f = Dot(second, between);
  if (a <= Epsilon) return {0, e <= Epsilon ? 0 : Share(f / e)};
  float c = Dot(first, between);
  if (e <= Epsilon) return {Share(-c / a), 0};
  float b = Dot(first, second), skew = a * e - b * b;
  // Parallel segments have a skew of 0 and no single nearest pair, so s starts at 0 and the limits
  // on t put it right.
  float s = skew > std::numeric_limits<float>::denorm_min() ? Share((b * f - c * e) / skew) : 0;
  float t = (b * s + f) / e;
  // A t outside the segment is pinned to that end, and s is worked out anew for it. With first
  // (4,0,0), second (2,0,0) and between (-3,-1,0), s starts at 0 and t is -1.5, so the answer is
  // 12 / 16 = 0.75 and 0.
  if (t < 0) return {Share(-c / a), 0};
  if (t > 1) return {Share((b - c) / a), 1};
  return {s, t};
}

}  // namespace

bool SwingWork::CheckDynamicCollision(const SwingWorkDynamicBone& bone, Collision& collision,
                                      bool useValidation) const {
  Collision sum, contact;
  int count = 0;
  for (const SwingWorkStaticBone& target : _checkList) {
    if (!CheckCollision(bone, target, contact) || bone.CheckBackPosition(target, contact.Position)) continue;
    sum.Position += contact.Position;
    sum.Normal += contact.Normal;
    count++;
  }
  if (count == 0) return false;
  collision = {.Normal = Normalize(sum.Normal), .Position = sum.Position / count};
  if (!useValidation || bone.CollisionType == Shape::Sphere || !bone.ParentBone) return true;
  // A contact so near the pivot says nothing of where the tip should go.
  Vec3 way = collision.Position - bone.ParentBone->Position;
  // Compares squares: with a radius of 0.5, a contact 0.4 from the pivot gives 0.16 against 0.25
  // and is dropped. The collision has been filled by then, so a caller must go by the result
  // alone.
  return Dot(way, way) >= bone.CapsuleCollider.Radius * bone.CapsuleCollider.Radius;
}

bool SwingWork::CheckCollision(const SwingWorkBone& from, const SwingWorkBone& target, Collision& collision) const {
  if (!CheckFastCollision(from, target)) return false;
  bool isBall = target.CollisionType == Shape::Sphere;
  if (from.CollisionType == Shape::Sphere) {
    return isBall ? ProcessSphereToSphere(from.SphereCollider, target.SphereCollider, collision)
                  : ProcessSphereToCapsule(from.SphereCollider, target.CapsuleCollider, collision);
  }
  // Of the long shapes only a line can be the moving one. A standing line or capsule is tested
  // alike, through its CapsuleCollider.
  if (from.CollisionType != Shape::Line) return false;
  return isBall ? ProcessCapsuleToSphere(from.CapsuleCollider, target.SphereCollider, collision)
                : ProcessCapsuleToCapsule(from.CapsuleCollider, target.CapsuleCollider, collision);
}

bool SwingWork::ProcessSphereToSphere(const Sphere& from, const Sphere& target, Collision& collision) const {
  return CollisionSphereSphere(from, target, collision);
}

bool SwingWork::ProcessSphereToCapsule(const Sphere& from, const Capsule& target, Collision& collision) const {
  if (!CollisionSphereCapsule(from, target, collision)) return false;
  // So far the position is a point on the axis; both radii together bring it to where the sphere's
  // centre just touches.
  collision.Position += collision.Normal * (from.Radius + target.Radius);
  return true;
}

bool SwingWork::ProcessCapsuleToSphere(const Capsule& from, const Sphere& target, Collision& collision) const {
  if (!CollisionSphereCapsule(target, from, collision)) return false;
  // The shapes were passed the other way round, so the normal points at the standing sphere and
  // has to be turned before the position is measured from that sphere.
  collision.Normal = -collision.Normal;
  collision.Position = target.Position + collision.Normal * (from.Radius + target.Radius);
  return true;
}

bool SwingWork::ProcessCapsuleToCapsule(const Capsule& from, const Capsule& target, Collision& collision) const {
  return CollisionCapsuleCapsule(from, target, collision);
}

bool SwingWork::CheckFastCollision(const SwingWorkBone& from, const SwingWorkBone& target) const {
  return IsWithin(from.FastHitPosition - target.FastHitPosition, from.FastHitRadius + target.FastHitRadius);
}

bool SwingWork::CollisionSphereSphere(const Sphere& a, const Sphere& b, Collision& collision) const {
  return PushApart(a.Position, b.Position, a.Radius + b.Radius, collision);
}

bool SwingWork::CollisionSphereCapsule(const Sphere& sphere, const Capsule& capsule, Collision& collision) const {
  Vec3 axis = capsule.EndPosition - capsule.StartPosition;
  float square = Dot(axis, axis);
  // A capsule whose ends coincide counts as a ball at its start, which also avoids a division by
  // zero. Otherwise, an axis of (4,0,0) and a sphere 3 along it give 12 / 16 = 0.75.
  float along = square > Epsilon * Epsilon ? Share(Dot(axis, sphere.Position - capsule.StartPosition) / square) : 0;
  Vec3 nearest = capsule.StartPosition + axis * along, way = sphere.Position - nearest;
  if (!IsWithin(way, sphere.Radius + capsule.Radius)) return false;
  collision = {.Normal = Normalize(way), .Position = nearest};
  return true;
}

bool SwingWork::CollisionCapsuleCapsule(const Capsule& a, const Capsule& b, Collision& collision) const {
  Vec3 first = a.EndPosition - a.StartPosition, second = b.EndPosition - b.StartPosition;
  auto [s, t] = NearestShares(first, second, a.StartPosition - b.StartPosition);
  return PushApart(a.StartPosition + first * s, b.StartPosition + second * t, a.Radius + b.Radius, collision);
}
