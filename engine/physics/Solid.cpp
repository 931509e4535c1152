/*
 * Finds how far along a ray it enters a solid, and whether two solids touch. Both public functions
 * choose by IsRound: a ray meets a round solid as a tube with a ball at each end, and a box as
 * three pairs of planes. A round solid touches another when the least distance from its stretch to
 * the other's core is within both radii. Two boxes touch when no plane separates them.
 */
#include "engine/physics/Solid.h"

#include <algorithm>
#include <limits>

namespace engine::detail {

namespace {

// Below this a direction counts as parallel, and the product of two edges as none.
constexpr float Parallel = 1e-6f;

Vec3 InAxesOf(const Solid& solid, Vec3 direction) {
  return {Dot(direction, solid.Axes[0]), Dot(direction, solid.Axes[1]), Dot(direction, solid.Axes[2])};
}

// From a point to the box, or to the stretch of a round one.
float DistanceToCore(Vec3 point, const Solid& solid) {
  Vec3 place = InAxesOf(solid, point - solid.Center);
  auto beyond = [](float value, float extent) { return std::max(std::abs(value) - extent, 0.0f); };
  return Length(
      Vec3{beyond(place.x, solid.Extents.x), beyond(place.y, solid.Extents.y), beyond(place.z, solid.Extents.z)});
}

// Goes to the point of the ray nearest the center, then back by half the chord. With the center 5
// ahead and radius 1, along is 5, square is 1 and the entry is 4.
std::optional<float> EntryOfBall(const Ray& ray, Vec3 center, float radius) {
  float along = Dot(center - ray.Origin, ray.Direction);
  Vec3 aside = ray.At(along) - center;
  float square = radius * radius - Dot(aside, aside);
  if (square < 0) return {};
  float entry = along - std::sqrt(square);
  return entry < 0 ? std::nullopt : std::optional(entry);
}

// Without the caps.
std::optional<float> EntryOfTube(const Ray& ray, const Solid& solid) {
  Vec3 axis = solid.Axes[0], from = ray.Origin - solid.Center;
  Vec3 across = ray.Direction - axis * Dot(ray.Direction, axis);
  // Only this share of the ray's motion leads across the axis, so a length found across is divided
  // by it to become a length along the ray.
  float speed = Length(across);
  if (speed < Parallel) return {};
  across = across / speed;
  Vec3 start = from - axis * Dot(from, axis);
  float along = -Dot(start, across);
  Vec3 aside = start + across * along;
  float square = solid.Radius * solid.Radius - Dot(aside, aside);
  if (square < 0) return {};
  float entry = (along - std::sqrt(square)) / speed;
  bool isBeside = std::abs(Dot(from + ray.Direction * entry, axis)) <= solid.Extents.x;
  return entry < 0 || !isBeside ? std::nullopt : std::optional(entry);
}

std::optional<float> EntryOfRound(const Ray& ray, const Solid& solid) {
  // Ruled out for the whole shape first: from inside the tube a ray could still enter one of the
  // balls.
  if (DistanceToCore(ray.Origin, solid) < solid.Radius) return {};
  Vec3 end = solid.Axes[0] * solid.Extents.x;
  std::optional<float> nearest;
  for (auto entry : {EntryOfTube(ray, solid), EntryOfBall(ray, solid.Center - end, solid.Radius),
                     EntryOfBall(ray, solid.Center + end, solid.Radius)}) {
    if (entry && (!nearest || *entry < *nearest)) nearest = entry;
  }
  return nearest;
}

std::optional<float> EntryOfBox(const Ray& ray, const Solid& solid) {
  Vec3 origin = InAxesOf(solid, ray.Origin - solid.Center), direction = InAxesOf(solid, ray.Direction);
  float entry = -std::numeric_limits<float>::infinity(), exit = -entry;
  for (float Vec3::*side : {&Vec3::x, &Vec3::y, &Vec3::z}) {
    float from = origin.*side, speed = direction.*side, extent = solid.Extents.*side;
    // Between parallel planes the ray stays inside or outside for good, and the division below
    // would fail.
    if (std::abs(speed) < Parallel) {
      if (std::abs(from) > extent) return {};
      continue;
    }
    float reach = extent / std::abs(speed), middle = -from / speed;
    entry = std::max(entry, middle - reach);
    exit = std::min(exit, middle + reach);
  }
  // The ray is inside the box only after it has passed the last of the near planes and before the
  // first far one. A negative entry means a start inside or a box behind.
  return entry < 0 || entry > exit ? std::nullopt : std::optional(entry);
}

// The distance to a convex shape has one valley along a stretch.
float DistanceFromStretch(const Solid& round, const Solid& other) {
  auto distanceAt = [&](float along) { return DistanceToCore(round.Center + round.Axes[0] * along, other); };
  float low = -round.Extents.x, high = round.Extents.x;
  // Each round drops a third, so 32 rounds leave about two millionths of the length. A stretch of
  // length 0 skips the loop.
  for (int i = 0; i < 32 && low < high; i++) {
    float third = (high - low) / 3;
    if (distanceAt(low + third) < distanceAt(high - third)) {
      high -= third;
    } else {
      low += third;
    }
  }
  return distanceAt((low + high) / 2);
}

// Grows with the length of the direction, as the distance in BoxesTouch does, so normals need not
// have length 1 there.
float ReachAlong(const Solid& box, Vec3 direction) {
  Vec3 parts = InAxesOf(box, direction);
  return std::abs(parts.x) * box.Extents.x + std::abs(parts.y) * box.Extents.y + std::abs(parts.z) * box.Extents.z;
}

// Two boxes are apart when a plane lies between them that is parallel to a face of one or to an edge of each.
bool BoxesTouch(const Solid& a, const Solid& b) {
  auto isBetween = [&, way = b.Center - a.Center](Vec3 normal) {
    return std::abs(Dot(way, normal)) > ReachAlong(a, normal) + ReachAlong(b, normal);
  };
  for (int i = 0; i < 3; i++) {
    if (isBetween(a.Axes[i]) || isBetween(b.Axes[i])) return false;
    for (Vec3 edge : b.Axes) {
      Vec3 normal = Cross(a.Axes[i], edge);
      // The product of nearly parallel edges has no reliable direction.
      if (Length(normal) > 0.001f && isBetween(normal)) return false;
    }
  }
  return true;
}

}  // namespace

std::optional<float> EntryOf(const Ray& ray, const Solid& solid) {
  return solid.IsRound ? EntryOfRound(ray, solid) : EntryOfBox(ray, solid);
}

bool Touch(const Solid& a, const Solid& b) {
  float radius = a.Radius + b.Radius;
  if (Distance(a.Center, b.Center) > Length(a.Extents) + Length(b.Extents) + radius) return false;
  if (a.IsRound) return DistanceFromStretch(a, b) <= radius;
  if (b.IsRound) return DistanceFromStretch(b, a) <= radius;
  return BoxesTouch(a, b);
}

}  // namespace engine::detail
