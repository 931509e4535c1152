#pragma once
#include <memory>
#include <optional>

#include "engine/math/Vectors.h"

namespace engine {
struct MeshData;
}

namespace engine::detail {

// What a collider fills of the world: a box, everything within a radius of a stretch along the first axis, or the
// triangles of a mesh that lies in the box.
struct Solid {
  Vec3 Center;
  Vec3 Axes[3];  // of length 1
  Vec3 Extents;  // half the size along each axis; a round one has only the first
  float Radius = 0;
  bool IsRound = false;
  std::shared_ptr<const MeshData> Mesh{};
  Mat4 MeshToWorld{};
};

// How far along the ray, whose direction has length 1, it enters. It does not enter what it starts in.
std::optional<float> EntryOf(const Ray& ray, const Solid& solid);
bool Touch(const Solid& a, const Solid& b);

}  // namespace engine::detail
