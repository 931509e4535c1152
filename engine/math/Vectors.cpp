/*
 * Does the geometry behind vectors, rotations and matrices. Rotations are quaternions that apply
 * the right factor first, and matrices hold their columns one after another, with the same order
 * of factors. Input without a direction, such as a zero axis, gives a default value instead of a
 * division by 0; many functions test for that result of Normalize. Angles are degrees outside and
 * radians within.
 */
#include "engine/math/Vectors.h"

#include <algorithm>

#include "engine/math/Four.h"

namespace engine {

namespace {

constexpr float Tiny = 1e-12f;

// The comparison also fails for a length that is not-a-number, so that gives V{} too.
template <class V>
V Unit(V v) {
  float length = Length(v);
  return length > Tiny ? v / length : V{};
}

// Rounding can push the cosine of parallel vectors just past 1, where acos gives not-a-number;
// hence the clamp.
template <class V>
float AngleBetween(V a, V b) {
  float lengths = std::sqrt(Dot(a, a) * Dot(b, b));
  if (!(lengths > Tiny)) return 0;
  return std::acos(std::clamp(Dot(a, b) / lengths, -1.0f, 1.0f)) * RadiansToDegrees;
}

// fmod keeps the sign, so -90 stays -90 and becomes 270 here.
float Turn360(float degrees) {
  float turned = std::fmod(degrees, 360.0f);
  return turned < 0 ? turned + 360 : turned;
}

// The result has no unit length in general; NLerp normalizes it, Slerp picks weights that keep it.
Quat Blend(Quat a, Quat b, float s, float t) {
  return {a.x * s + b.x * t, a.y * s + b.y * t, a.z * s + b.z * t, a.w * s + b.w * t};
}

}  // namespace

Rect Overlap(const Rect& a, const Rect& b) {
  float x = std::max(a.X, b.X), y = std::max(a.Y, b.Y);
  // Rectangles apart give a size of 0, not a negative one: from 0 to 2 and from 5 to 6 the width
  // would be 2 - 5 = -3.
  return {x, y, std::max(0.0f, std::min(a.Right(), b.Right()) - x), std::max(0.0f, std::min(a.Top(), b.Top()) - y)};
}

Vec2 Normalize(Vec2 v) { return Unit(v); }
Vec3 Normalize(Vec3 v) { return Unit(v); }
float Angle(Vec2 a, Vec2 b) { return AngleBetween(a, b); }
float Angle(Vec3 a, Vec3 b) { return AngleBetween(a, b); }

Quat Quat::FromEuler(Vec3 degrees) {
  Vec3 half = degrees * (DegreesToRadians / 2);
  Quat aboutX{std::sin(half.x), 0, 0, std::cos(half.x)};
  Quat aboutY{0, std::sin(half.y), 0, std::cos(half.y)};
  Quat aboutZ{0, 0, std::sin(half.z), std::cos(half.z)};
  // Turns about z first, then x, then y. Euler takes the angles apart in this same order, so both
  // must change together.
  return aboutY * aboutX * aboutZ;
}

Quat Quat::AxisAngle(Vec3 axis, float degrees) {
  Vec3 unit = Normalize(axis);
  if (unit == Vec3{}) return {};
  float half = degrees * DegreesToRadians / 2;
  Vec3 v = unit * std::sin(half);
  return {v.x, v.y, v.z, std::cos(half)};
}

Quat Quat::LookRotation(Vec3 forward, Vec3 up) {
  Vec3 z = Normalize(forward);
  if (z == Vec3{}) return {};
  Vec3 x = Normalize(Cross(up, z));
  // Looking along up leaves no sideways direction, so the shortest turn from the z axis is taken.
  if (x == Vec3{}) return FromTo({0, 0, 1}, z);
  return FromAxes(x, Cross(z, x), z);
}

Quat Quat::FromTo(Vec3 from, Vec3 to) {
  Vec3 a = Normalize(from), b = Normalize(to);
  if (a == Vec3{} || b == Vec3{}) return {};
  float cosine = Dot(a, b);
  // For opposite directions the cross product and 1 + cosine both vanish, and any axis at a right
  // angle will do. The x axis gives one unless a lies along it; then the y axis does.
  if (cosine < -0.999999f) {
    Vec3 side = Cross({1, 0, 0}, a);
    return AxisAngle(Length(side) > 0.001f ? side : Cross({0, 1, 0}, a), 180);
  }
  Vec3 axis = Cross(a, b);
  // The parts are in the ratio of the sine to the cosine of half the angle. At 90 degrees they are
  // 1 and 1, which is a half angle of 45.
  return Normalize(Quat{axis.x, axis.y, axis.z, 1 + cosine});
}

// The axes must be at right angles and of length 1. Each branch starts from a part that is not
// near 0, as the others are divided by it. Without any turn the trace is 3, s is 4 and w is 1.
Quat Quat::FromAxes(Vec3 r, Vec3 u, Vec3 f) {
  float trace = r.x + u.y + f.z;
  if (trace > 0) {
    float s = std::sqrt(trace + 1) * 2;
    return {(u.z - f.y) / s, (f.x - r.z) / s, (r.y - u.x) / s, s / 4};
  }
  if (r.x > u.y && r.x > f.z) {
    float s = std::sqrt(1 + r.x - u.y - f.z) * 2;
    return {s / 4, (u.x + r.y) / s, (f.x + r.z) / s, (u.z - f.y) / s};
  }
  if (u.y > f.z) {
    float s = std::sqrt(1 + u.y - r.x - f.z) * 2;
    return {(u.x + r.y) / s, s / 4, (f.y + u.z) / s, (f.x - r.z) / s};
  }
  float s = std::sqrt(1 + f.z - r.x - u.y) * 2;
  return {(f.x + r.z) / s, (f.y + u.z) / s, s / 4, (r.y - u.x) / s};
}

Vec3 Quat::Euler() const {
  float sine = 2 * (w * x - y * z);
  Vec3 degrees;
  // Here both arguments of the usual atan2 calls approach 0 and say nothing about y and z. The
  // branch also keeps asin from a sine that rounding took past 1.
  if (std::fabs(sine) > 0.99999f) {
    // Looking straight up or down: the turn about z is taken as part of the one about y.
    degrees = {std::copysign(90.0f, sine), 2 * std::atan2(y, w) * RadiansToDegrees, 0};
  } else {
    degrees = Vec3{std::asin(sine), std::atan2(2 * (w * y + x * z), 1 - 2 * (x * x + y * y)),
                   std::atan2(2 * (w * z + x * y), 1 - 2 * (x * x + z * z))} *
              RadiansToDegrees;
  }
  return {Turn360(degrees.x), Turn360(degrees.y), Turn360(degrees.z)};
}

Quat Quat::operator*(Quat o) const {
  return {w * o.x + x * o.w + y * o.z - z * o.y, w * o.y - x * o.z + y * o.w + z * o.x,
          w * o.z + x * o.y - y * o.x + z * o.w, w * o.w - x * o.x - y * o.y - z * o.z};
}

// Rotates without building a matrix; right only for a quaternion of length 1.
Vec3 Quat::operator*(Vec3 v) const {
  Vec3 axis{x, y, z};
  Vec3 twice = Cross(axis, v) * 2;
  return v + twice * w + Cross(axis, twice);
}

// Dividing by the squared length makes this right for quaternions of other lengths as well.
Quat Inverse(Quat q) {
  float square = Dot(q, q);
  return square > Tiny ? Quat{-q.x / square, -q.y / square, -q.z / square, q.w / square} : Quat{};
}

Quat Normalize(Quat q) {
  float length = std::sqrt(Dot(q, q));
  return length > Tiny ? Quat{q.x / length, q.y / length, q.z / length, q.w / length} : Quat{};
}

// q and -q are the same rotation, hence fabs. Close to 1 acos magnifies rounding errors, so turns
// below about 0.16 degrees count as 0.
float Angle(Quat a, Quat b) {
  float cosine = std::min(std::fabs(Dot(a, b)), 1.0f);
  return cosine > 0.999999f ? 0 : std::acos(cosine) * 2 * RadiansToDegrees;
}

Quat NLerp(Quat a, Quat b, float t) {
  t = std::clamp(t, 0.0f, 1.0f);
  // A negative dot product means that b lies the long way round; the negative weight uses -b, the
  // same rotation.
  return Normalize(Blend(a, b, 1 - t, Dot(a, b) < 0 ? -t : t));
}

Quat Slerp(Quat a, Quat b, float t) {
  t = std::clamp(t, 0.0f, 1.0f);
  float cosine = Dot(a, b), sign = cosine < 0 ? -1.0f : 1.0f;
  cosine *= sign;
  // For small angles the sine below nears 0, and the straight blend hardly differs.
  if (cosine > 0.9995f) return NLerp(a, b, t);
  float angle = std::acos(cosine), sine = std::sin(angle);
  return Blend(a, b, std::sin((1 - t) * angle) / sine, sign * std::sin(t * angle) / sine);
}

// Scales first, then rotates, then moves: the columns are the scaled axes and the place.
Mat4 Mat4::Placement(Vec3 p, Quat q, Vec3 s) {
  Vec3 r = q * Vec3{s.x, 0, 0}, u = q * Vec3{0, s.y, 0}, f = q * Vec3{0, 0, s.z};
  return {{r.x, r.y, r.z, 0, u.x, u.y, u.z, 0, f.x, f.y, f.z, 0, p.x, p.y, p.z, 1}};
}

// Near goes to a depth of -1 and far to 1, looking along positive z.
Mat4 Mat4::Orthographic(float left, float right, float bottom, float top, float near, float far) {
  float w = right - left, h = top - bottom, d = far - near;
  return {
      {2 / w, 0, 0, 0, 0, 2 / h, 0, 0, 0, 0, 2 / d, 0, -(right + left) / w, -(top + bottom) / h, -(far + near) / d, 1}};
}

// The 1 in the third column copies z into w, and dividing by w makes far things small. Near then
// gives -near / near = -1 and far gives 1. At 90 degrees the scale is 1.
Mat4 Mat4::Perspective(float verticalDegrees, float aspect, float near, float far) {
  float scale = 1 / std::tan(verticalDegrees * DegreesToRadians / 2), d = far - near;
  return {{scale / aspect, 0, 0, 0, 0, scale, 0, 0, 0, 0, (far + near) / d, 1, 0, 0, -2 * far * near / d, 0}};
}

Mat4 Mat4::operator*(const Mat4& o) const {
  Mat4 result;
  detail::Columns own(*this);
  auto column = [&](int first) {
    // Each column of the product is this matrix applied to the same column of o.
    detail::Store(result.M + first, own.Direction(o.M + first) + own.W * o.M[first + 3]);
  };
  column(0);
  column(4);
  column(8);
  column(12);
  return result;
}

Vec4 Mat4::operator*(Vec4 v) const {
  return {M[0] * v.x + M[4] * v.y + M[8] * v.z + M[12] * v.w, M[1] * v.x + M[5] * v.y + M[9] * v.z + M[13] * v.w,
          M[2] * v.x + M[6] * v.y + M[10] * v.z + M[14] * v.w, M[3] * v.x + M[7] * v.y + M[11] * v.z + M[15] * v.w};
}

// Leaves out the fourth row and divides by nothing, so it suits placements but not Perspective,
// which needs the product with a Vec4.
Vec3 Mat4::Point(Vec3 p) const {
  return {M[0] * p.x + M[4] * p.y + M[8] * p.z + M[12], M[1] * p.x + M[5] * p.y + M[9] * p.z + M[13],
          M[2] * p.x + M[6] * p.y + M[10] * p.z + M[14]};
}

// Leaves out the fourth column, so moving the matrix doesn't change a direction.
Vec3 Mat4::Direction(Vec3 d) const {
  return {M[0] * d.x + M[4] * d.y + M[8] * d.z, M[1] * d.x + M[5] * d.y + M[9] * d.z,
          M[2] * d.x + M[6] * d.y + M[10] * d.z};
}

// The s are the 2×2 determinants of the upper two rows, the c those of the lower two, one for each
// pair of columns. The determinant and all sixteen results are built from these twelve.
Mat4 Inverse(const Mat4& matrix) {
  const float* m = matrix.M;
  float s0 = m[0] * m[5] - m[4] * m[1], s1 = m[0] * m[9] - m[8] * m[1], s2 = m[0] * m[13] - m[12] * m[1];
  float s3 = m[4] * m[9] - m[8] * m[5], s4 = m[4] * m[13] - m[12] * m[5], s5 = m[8] * m[13] - m[12] * m[9];
  float c5 = m[10] * m[15] - m[14] * m[11], c4 = m[6] * m[15] - m[14] * m[7], c3 = m[6] * m[11] - m[10] * m[7];
  float c2 = m[2] * m[15] - m[14] * m[3], c1 = m[2] * m[11] - m[10] * m[3], c0 = m[2] * m[7] - m[6] * m[3];
  float determinant = s0 * c5 - s1 * c4 + s2 * c3 + s3 * c2 - s4 * c1 + s5 * c0;
  // A scale of 0 on an axis leads here. Only an exact 0 is caught; a determinant close to it gives
  // very large numbers.
  if (determinant == 0) return {};
  float d = 1 / determinant;
  return {{(m[5] * c5 - m[9] * c4 + m[13] * c3) * d, (-m[1] * c5 + m[9] * c2 - m[13] * c1) * d,
           (m[1] * c4 - m[5] * c2 + m[13] * c0) * d, (-m[1] * c3 + m[5] * c1 - m[9] * c0) * d,
           (-m[4] * c5 + m[8] * c4 - m[12] * c3) * d, (m[0] * c5 - m[8] * c2 + m[12] * c1) * d,
           (-m[0] * c4 + m[4] * c2 - m[12] * c0) * d, (m[0] * c3 - m[4] * c1 + m[8] * c0) * d,
           (m[7] * s5 - m[11] * s4 + m[15] * s3) * d, (-m[3] * s5 + m[11] * s2 - m[15] * s1) * d,
           (m[3] * s4 - m[7] * s2 + m[15] * s0) * d, (-m[3] * s3 + m[7] * s1 - m[11] * s0) * d,
           (-m[6] * s5 + m[10] * s4 - m[14] * s3) * d, (m[2] * s5 - m[10] * s2 + m[14] * s1) * d,
           (-m[2] * s4 + m[6] * s2 - m[14] * s0) * d, (m[2] * s3 - m[6] * s1 + m[10] * s0) * d}};
}

}  // namespace engine
