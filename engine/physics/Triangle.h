#pragma once
#include <array>
#include <optional>
#include <vector>

#include "engine/render/MeshFile.h"

namespace engine::detail {

// Its front is where the corners run clockwise.
struct Triangle {
  std::array<Vec3, 3> Corners;

  // From a corner to the next.
  Vec3 Edge(int corner) const { return Corners[(corner + 1) % 3] - Corners[corner]; }
  // Out of the front, of any length.
  Vec3 Normal() const { return Cross(Edge(0), Edge(1)); }

  // How far along the ray it meets the front.
  std::optional<float> EntryOf(const Ray& ray) const;
  float DistanceTo(Vec3 point) const;
  bool Touches(const Triangle& other) const;
  bool TouchesBox(Vec3 center, const Vec3 (&axes)[3], Vec3 extents) const;
};

// In the world. Those without an area and those that point nowhere, as in a mesh half rewritten, are left out.
std::vector<Triangle> TrianglesOf(const MeshData& mesh, const Mat4& toWorld);

}  // namespace engine::detail
