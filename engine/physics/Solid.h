#pragma once
#include <optional>

#include "engine/math/Vectors.h"

namespace engine::detail {

// What a collider fills of the world: a box, or everything within a radius of a stretch along the first axis.
struct Solid {
  Vec3 Center;
  Vec3 Axes[3];  // of length 1
  Vec3 Extents;  // half the size along each axis; a round one has only the first
  float Radius = 0;
  bool IsRound = false;
};

// How far along the ray, whose direction has length 1, it enters. It does not enter what it starts in.
std::optional<float> EntryOf(const Ray& ray, const Solid& solid);
bool Touch(const Solid& a, const Solid& b);

}  // namespace engine::detail
