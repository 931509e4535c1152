/*
 * Evaluates smooth curves and builds placement matrices. A Profile joins its points with cubic
 * pieces: its call operator finds the piece and takes the steepness at both ends from Slope, so
 * neighbouring pieces meet without a kink. It needs at least two points in order of rising x,
 * because both methods divide by differences of x.
 */
#include "tools/characters/shaping/Shaping.h"

namespace characters {

float Smooth(float from, float to, float x) {
  x = std::clamp((x - from) / (to - from), 0.0f, 1.0f);
  return x * x * (3 - 2 * x);
}

float Profile::Slope(size_t index) const {
  auto between = [&](size_t i) { return (_points[i + 1].y - _points[i].y) / (_points[i + 1].x - _points[i].x); };
  if (index == 0) return between(0);
  if (index + 1 == _points.size()) return between(index - 1);
  float before = between(index - 1), behind = between(index);
  // The harmonic mean leans towards the flatter side: slopes 1 and 3 give 1.5. At a peak, a dip or
  // a level stretch it is 0, which keeps the curve from overshooting.
  return before * behind <= 0 ? 0 : 2 * before * behind / (before + behind);
}

float Profile::operator()(float x) const {
  if (x <= _points.front().x) return _points.front().y;
  if (x >= _points.back().x) return _points.back().y;
  size_t i = 0;
  while (x > _points[i + 1].x) i++;
  float width = _points[i + 1].x - _points[i].x, t = (x - _points[i].x) / width, t2 = t * t, t3 = t2 * t;
  return (2 * t3 - 3 * t2 + 1) * _points[i].y + (t3 - 2 * t2 + t) * width * Slope(i) +
         (3 * t2 - 2 * t3) * _points[i + 1].y + (t3 - t2) * width * Slope(i + 1);
}

std::vector<Vec2> Rounded(const std::vector<Vec2>& corners) {
  std::vector<Vec2> points;
  auto corner = [&](size_t i) { return corners[i % corners.size()]; };
  for (size_t i = 0; i < corners.size(); i++) {
    points.push_back(corner(i + 1));
    // With four corners, 0.5 falls midway between the second and third, so n corners give 2n
    // points, starting at corners[1].
    points.push_back(Along<Vec2>({corner(i), corner(i + 1), corner(i + 2), corner(i + 3)}, 0.5f));
  }
  return points;
}

float Stepped(const std::vector<float>& values, float t) {
  auto last = static_cast<int>(values.size()) - 1;
  // At t = 1 the index would be `last`; the clamp holds it one lower, so values[i + 1] exists and
  // the share becomes 1. Needs two values or more.
  int i = std::clamp(static_cast<int>(t * last), 0, last - 1);
  return Mix(values[i], values[i + 1], t * last - i);
}

Mat4 At(Vec3 place) { return Mat4::Placement(place, {}, {1, 1, 1}); }
Mat4 Turned(Vec3 axis, float degrees) { return Mat4::Placement({}, Quat::AxisAngle(axis, degrees), {1, 1, 1}); }
Mat4 Sized(float size) { return Mat4::Placement({}, {}, {size, size, size}); }

Mat4 Facing(Vec3 place, Vec3 out) {
  out = Normalize(out);
  // `out` must not point straight up or down: the cross product would then have no length to
  // normalize.
  const Vec3 across = Normalize(Cross(Vec3(0, 1, 0), out));
  return FromAxes(across, Cross(out, across), out, place);
}

Mat4 FromAxes(Vec3 x, Vec3 y, Vec3 z, Vec3 place) {
  return {{x.x, x.y, x.z, 0, y.x, y.y, y.z, 0, z.x, z.y, z.z, 0, place.x, place.y, place.z, 1}};
}

}  // namespace characters
