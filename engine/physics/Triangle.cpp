/*
 * Tests triangles against rays, points, boxes and each other, and makes world triangles out of
 * mesh data. Normals are never brought to length 1: the tests compare values that scale alike, or
 * divide the length out. They therefore need triangles with an area, which TrianglesOf makes sure
 * of for those it returns.
 */
#include "engine/physics/Triangle.h"

#include <algorithm>

namespace engine::detail {

namespace {

// From the lowest to the highest of its corners in that direction.
std::pair<float, float> SpanOf(const Triangle& triangle, Vec3 direction) {
  auto [a, b, c] = triangle.Corners;
  return std::minmax({Dot(a, direction), Dot(b, direction), Dot(c, direction)});
}

// Straight before or behind it. The margin keeps rays from slipping between neighbours.
bool IsOver(Vec3 point, const Triangle& triangle) {
  // Measured against the squared normal, the left side is the point's share of the triangle's
  // area, so the margin works alike for small and large triangles.
  constexpr float margin = 1e-5f;
  Vec3 normal = triangle.Normal();
  for (int i = 0; i < 3; i++) {
    if (Dot(Cross(triangle.Edge(i), point - triangle.Corners[i]), normal) < -margin * Dot(normal, normal)) return false;
  }
  return true;
}

}  // namespace

std::optional<float> Triangle::EntryOf(const Ray& ray) const {
  float approach = -Dot(ray.Direction, Normal()), height = Dot(ray.Origin - Corners[0], Normal());
  // Both values carry the length of the normal, which cancels out: straight down from 2 above,
  // with a normal of length 3, gives 6 / 3 = 2. The first check also keeps the division from
  // meeting zero.
  if (approach <= 0 || height < 0 || !IsOver(ray.At(height / approach), *this)) return {};
  return height / approach;
}

float Triangle::DistanceTo(Vec3 point) const {
  if (IsOver(point, *this)) return std::abs(Dot(point - Corners[0], Normal())) / Length(Normal());
  auto toEdge = [&](int i) {
    // The clamp turns a foot point beyond the edge into the nearer corner.
    float along = std::clamp(Dot(point - Corners[i], Edge(i)) / Dot(Edge(i), Edge(i)), 0.0f, 1.0f);
    return Distance(point, Corners[i] + Edge(i) * along);
  };
  return std::min({toEdge(0), toEdge(1), toEdge(2)});
}

// Two convex shapes are apart when a plane lies between them that is parallel to a face of one or to an edge of each.
// For triangles in one plane it stands upright on an edge.
bool Triangle::Touches(const Triangle& other) const {
  auto isBetween = [&](Vec3 normal) {
    auto own = SpanOf(*this, normal), theirs = SpanOf(other, normal);
    return own.first > theirs.second || theirs.first > own.second;
  };
  if (isBetween(Normal()) || isBetween(other.Normal())) return false;
  for (int i = 0; i < 3; i++) {
    if (isBetween(Cross(Edge(i), Normal())) || isBetween(Cross(other.Edge(i), other.Normal()))) return false;
    for (int j = 0; j < 3; j++) {
      if (isBetween(Cross(Edge(i), other.Edge(j)))) return false;
    }
  }
  return true;
}

bool Triangle::TouchesBox(Vec3 center, const Vec3 (&axes)[3], Vec3 extents) const {
  // In the axes of the box its center is zero, so it spans from -reach to reach along any normal.
  Triangle inBox;
  for (int i = 0; i < 3; i++) {
    Vec3 way = Corners[i] - center;
    inBox.Corners[i] = {Dot(way, axes[0]), Dot(way, axes[1]), Dot(way, axes[2])};
  }
  auto isBetween = [&](Vec3 normal) {
    float reach = Dot(extents, {std::abs(normal.x), std::abs(normal.y), std::abs(normal.z)});
    auto [low, high] = SpanOf(inBox, normal);
    return low > reach || high < -reach;
  };
  for (Vec3 axis : {Vec3{1, 0, 0}, Vec3{0, 1, 0}, Vec3{0, 0, 1}}) {
    if (isBetween(axis)) return false;
    for (int i = 0; i < 3; i++) {
      if (isBetween(Cross(axis, inBox.Edge(i)))) return false;
    }
  }
  return !isBetween(inBox.Normal());
}

std::vector<Triangle> TrianglesOf(const MeshData& mesh, const Mat4& toWorld) {
  std::vector<Vec3> places;
  for (Vec3 vertex : mesh.Vertices) places.push_back(toWorld.Point(vertex));
  // A negative determinant turns the corners' order around, which would swap front and back.
  // Exchanging two corners restores it.
  bool isMirrored =
      Dot(Cross(toWorld.Direction({1, 0, 0}), toWorld.Direction({0, 1, 0})), toWorld.Direction({0, 0, 1})) < 0;
  std::vector<Triangle> triangles;
  for (size_t i = 0; i + 3 <= mesh.Triangles.size(); i += 3) {
    size_t a = mesh.Triangles[i], b = mesh.Triangles[i + 1], c = mesh.Triangles[i + 2];
    // Indices may point past the vertices; such a triangle is skipped before its corners are read.
    if (std::max({a, b, c}) >= places.size()) continue;
    if (isMirrored) std::swap(b, c);
    Triangle triangle{{places[a], places[b], places[c]}};
    if (Length(triangle.Normal()) > 0) triangles.push_back(triangle);
  }
  return triangles;
}

}  // namespace engine::detail
