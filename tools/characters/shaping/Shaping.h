#pragma once
#include <algorithm>
#include <cmath>
#include <initializer_list>
#include <vector>

#include "engine/math/Vectors.h"

// Curves and places that the figures are made of.
namespace characters {

using engine::Cross;
using engine::Distance;
using engine::Dot;
using engine::Length;
using engine::Mat4;
using engine::Normalize;
using engine::Pi;
using engine::Quat;
using engine::Scale;
using engine::Vec2;
using engine::Vec3;

template <class T>
T Mix(T a, T b, float t) {
  return a + (b - a) * t;
}
inline float Radians(float degrees) { return degrees * engine::DegreesToRadians; }

inline constexpr float BothSides[] = {-1, 1};

// 0 before the first edge, 1 behind the second, without corners in between.
float Smooth(float from, float to, float x);

// A height over a length. It never swings beyond its points.
class Profile {
public:
  Profile(std::initializer_list<Vec2> points) : _points(points) {}
  explicit Profile(std::vector<Vec2> points) : _points(std::move(points)) {}
  float operator()(float x) const;

private:
  float Slope(size_t index) const;
  std::vector<Vec2> _points;
};

// A smooth way through all points, t 0…1.
template <class T>
T Along(const std::vector<T>& path, float t) {
  auto last = static_cast<int>(path.size()) - 1;
  float place = std::clamp(t, 0.0f, 1.0f) * last;
  int i = std::min(static_cast<int>(place), last - 1);
  float f = place - i;
  T b = path[i], c = path[i + 1];
  T a = i > 0 ? path[i - 1] : b * 2 - c, d = i + 2 <= last ? path[i + 2] : c * 2 - b;
  return (b * 2 + (c - a) * f + (a * 2 - b * 5 + c * 4 - d) * (f * f) + (b * 3 - a - c * 3 + d) * (f * f * f)) * 0.5f;
}

// The closed way through those points, with one more between each two.
std::vector<Vec2> Rounded(const std::vector<Vec2>& corners);

// Straight from value to value, t 0…1: gives the rows of a tube places of their own.
float Stepped(const std::vector<float>& values, float t);

// The direction of such a way.
template <class T>
T DirectionAlong(const std::vector<T>& path, float t) {
  constexpr float step = 0.02f;
  return Normalize(Along(path, std::min(1.0f, t + step)) - Along(path, std::max(0.0f, t - step)));
}

// Drawn for the left side.
inline std::vector<Vec3> OnSide(float side, std::vector<Vec3> path) {
  for (Vec3& point : path) point.x *= side;
  return path;
}

// Level, at an angle in radians from the front over the left.
inline Vec3 Outwards(float angle) { return {std::sin(angle), 0, std::cos(angle)}; }

Mat4 At(Vec3 place);
Mat4 Turned(Vec3 axis, float degrees);
Mat4 Sized(float size);
// There, with z in that direction and x level.
Mat4 Facing(Vec3 place, Vec3 out);
// Columns of a matrix: the directions of its axes and its place.
Mat4 FromAxes(Vec3 x, Vec3 y, Vec3 z, Vec3 place = {});

}  // namespace characters
