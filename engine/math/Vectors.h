/*
 * Value types for vectors, turns, matrices, rectangles, rays and boxes, with the short arithmetic
 * inline and the longer functions only declared. None of them owns memory, so they are copied and
 * compared as plain numbers. A turn or placement is kept as a Quat or a Mat4 and applied by
 * multiplying it with a vector on its right. Comparisons with == are exact, so results of
 * calculations are better compared through Distance or Angle.
 */
#pragma once
#include <cmath>

namespace engine {

// x right, y up, view along +z. Angles are degrees.
inline constexpr float Pi = 3.14159265358979f;
// A factor, not a function: 90 * DegreesToRadians is about 1.5708, a quarter of the full 2 * Pi.
inline constexpr float DegreesToRadians = Pi / 180;
inline constexpr float RadiansToDegrees = 180 / Pi;

struct Vec2 {
  float x = 0, y = 0;
  constexpr Vec2() = default;
  constexpr Vec2(float x, float y) : x(x), y(y) {}
  constexpr Vec2 operator+(Vec2 o) const { return {x + o.x, y + o.y}; }
  constexpr Vec2 operator-(Vec2 o) const { return {x - o.x, y - o.y}; }
  constexpr Vec2 operator-() const { return {-x, -y}; }
  constexpr Vec2 operator*(float s) const { return {x * s, y * s}; }
  constexpr Vec2 operator/(float s) const { return {x / s, y / s}; }
  // The compound operators go through the plain ones, so each rule of arithmetic stands in one
  // place.
  constexpr Vec2& operator+=(Vec2 o) { return *this = *this + o; }
  constexpr Vec2& operator-=(Vec2 o) { return *this = *this - o; }
  constexpr Vec2& operator*=(float s) { return *this = *this * s; }
  // Exact in each component: -0 equals 0, and a not-a-number equals nothing, not even itself.
  constexpr bool operator==(const Vec2&) const = default;
};

struct Vec3 {
  float x = 0, y = 0, z = 0;
  constexpr Vec3() = default;
  // Without a z the point lies in the plane z = 0, so Vec3{2, 3} is {2, 3, 0}.
  constexpr Vec3(float x, float y, float z = 0) : x(x), y(y), z(z) {}
  // Explicit, so that a Vec2 passed where a Vec3 is expected doesn't compile instead of silently
  // gaining a z.
  constexpr explicit Vec3(Vec2 v, float z = 0) : x(v.x), y(v.y), z(z) {}
  constexpr Vec2 XY() const { return {x, y}; }
  constexpr Vec3 operator+(Vec3 o) const { return {x + o.x, y + o.y, z + o.z}; }
  constexpr Vec3 operator-(Vec3 o) const { return {x - o.x, y - o.y, z - o.z}; }
  constexpr Vec3 operator-() const { return {-x, -y, -z}; }
  constexpr Vec3 operator*(float s) const { return {x * s, y * s, z * s}; }
  constexpr Vec3 operator/(float s) const { return {x / s, y / s, z / s}; }
  constexpr Vec3& operator+=(Vec3 o) { return *this = *this + o; }
  constexpr Vec3& operator-=(Vec3 o) { return *this = *this - o; }
  constexpr Vec3& operator*=(float s) { return *this = *this * s; }
  constexpr bool operator==(const Vec3&) const = default;
};

struct Vec4 {
  float x = 0, y = 0, z = 0, w = 0;
  constexpr Vec4() = default;
  constexpr Vec4(float x, float y, float z, float w) : x(x), y(y), z(z), w(w) {}
  constexpr Vec4 operator+(Vec4 o) const { return {x + o.x, y + o.y, z + o.z, w + o.w}; }
  constexpr Vec4 operator-(Vec4 o) const { return {x - o.x, y - o.y, z - o.z, w - o.w}; }
  constexpr Vec4 operator*(float s) const { return {x * s, y * s, z * s, w * s}; }
  constexpr bool operator==(const Vec4&) const = default;
};

// These let the number stand on the left; they forward to the members, so both orders give the
// same result.
constexpr Vec2 operator*(float s, Vec2 v) { return v * s; }
constexpr Vec3 operator*(float s, Vec3 v) { return v * s; }
constexpr Vec4 operator*(float s, Vec4 v) { return v * s; }
// Multiplies component by component: Scale({2, 3}, {4, 5}) is {8, 15}. For the sum of these
// products use Dot.
constexpr Vec2 Scale(Vec2 a, Vec2 b) { return {a.x * b.x, a.y * b.y}; }
constexpr Vec3 Scale(Vec3 a, Vec3 b) { return {a.x * b.x, a.y * b.y, a.z * b.z}; }
// 0 for perpendicular vectors, negative when they point away from each other. It is the cosine of
// the angle only if both have length 1.
constexpr float Dot(Vec2 a, Vec2 b) { return a.x * b.x + a.y * b.y; }
constexpr float Dot(Vec3 a, Vec3 b) { return a.x * b.x + a.y * b.y + a.z * b.z; }
// Perpendicular to both: x {1, 0, 0} with y {0, 1, 0} gives z {0, 0, 1}. Swapping the operands
// flips the sign, and parallel vectors give zero.
constexpr Vec3 Cross(Vec3 a, Vec3 b) { return {a.y * b.z - a.z * b.y, a.z * b.x - a.x * b.z, a.x * b.y - a.y * b.x}; }
// The components are squared first: {3, 4} gives 9 + 16 = 25, then 5. Components beyond about
// 1.8e19 overflow to infinity on the way.
inline float Length(Vec2 v) { return std::sqrt(Dot(v, v)); }
inline float Length(Vec3 v) { return std::sqrt(Dot(v, v)); }
inline float Distance(Vec2 a, Vec2 b) { return Length(a - b); }
inline float Distance(Vec3 a, Vec3 b) { return Length(a - b); }

// The zero vector stays zero: no operation here makes a not-a-number of finite values.
Vec2 Normalize(Vec2 v);
Vec3 Normalize(Vec3 v);
float Angle(Vec2 a, Vec2 b);
float Angle(Vec3 a, Vec3 b);

struct Mat4;

// The default, w = 1 and the rest 0, turns nothing. A Quat and the one with all four signs flipped
// are the same turn yet differ under ==, so compare turns with Angle.
struct Quat {
  float x = 0, y = 0, z = 0, w = 1;
  constexpr Quat() = default;
  constexpr Quat(float x, float y, float z, float w) : x(x), y(y), z(z), w(w) {}
  // Turns about z, then x, then y.
  static Quat FromEuler(Vec3 degrees);
  // The parameters stand in the order x, y, z, although the turns are applied in the order z, x,
  // y.
  static Quat FromEuler(float x, float y, float z) { return FromEuler(Vec3{x, y, z}); }
  static Quat AxisAngle(Vec3 axis, float degrees);
  static Quat LookRotation(Vec3 forward, Vec3 up = {0, 1, 0});
  // The shortest turn that brings `from` to the direction of `to`.
  static Quat FromTo(Vec3 from, Vec3 to);
  static Quat FromAxes(Vec3 right, Vec3 up, Vec3 forward);
  // Each angle in 0…360.
  Vec3 Euler() const;
  Quat operator*(Quat o) const;
  Vec3 operator*(Vec3 v) const;
  constexpr bool operator==(const Quat&) const = default;
};

Quat Inverse(Quat q);
Quat Normalize(Quat q);
// For turns of length 1, both 1 and -1 mean the same turn, because flipping all signs changes
// nothing about it.
constexpr float Dot(Quat a, Quat b) { return a.x * b.x + a.y * b.y + a.z * b.z + a.w * b.w; }
float Angle(Quat a, Quat b);

// Column-major, as the graphics library reads it: M[column * 4 + row].
struct Mat4 {
  // Starts as the identity. Each group of four is a column, so written out in rows of four the
  // matrix looks transposed.
  float M[16] = {1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1};
  static Mat4 Placement(Vec3 position, Quat rotation, Vec3 scale);
  static Mat4 Orthographic(float left, float right, float bottom, float top, float near, float far);
  static Mat4 Perspective(float verticalDegrees, float aspect, float near, float far);
  Mat4 operator*(const Mat4& o) const;
  Vec4 operator*(Vec4 v) const;
  Vec3 Point(Vec3 p) const;
  Vec3 Direction(Vec3 d) const;
  // The last column: column 3, row 1 is M[3 * 4 + 1] = M[13], the y of the translation.
  Vec3 Translation() const { return {M[12], M[13], M[14]}; }
  bool operator==(const Mat4&) const = default;
};
Mat4 Inverse(const Mat4& m);

// X and Y are the lower left corner, as y points up. Right, Top and Center are derived from the
// size and never stored.
struct Rect {
  float X = 0, Y = 0, Width = 0, Height = 0;
  constexpr Rect() = default;
  constexpr Rect(float x, float y, float width, float height) : X(x), Y(y), Width(width), Height(height) {}
  constexpr float Right() const { return X + Width; }
  constexpr float Top() const { return Y + Height; }
  constexpr Vec2 Min() const { return {X, Y}; }
  constexpr Vec2 Max() const { return {X + Width, Y + Height}; }
  constexpr Vec2 Size() const { return {Width, Height}; }
  constexpr Vec2 Center() const { return {X + Width / 2, Y + Height / 2}; }
  // The left and bottom edges belong to it, the right and top ones don't, so of two neighbours
  // that share an edge just one contains a point on it. Rect(0, 0, 10, 5) contains {0, 0} but not
  // {10, 0}; without a width or height it contains nothing.
  constexpr bool Contains(Vec2 p) const { return p.x >= X && p.y >= Y && p.x < X + Width && p.y < Y + Height; }
  constexpr bool operator==(const Rect&) const = default;
};
// Without a width or a height where they don't meet.
Rect Overlap(const Rect& a, const Rect& b);

struct Ray {
  Vec3 Origin, Direction{0, 0, 1};
  // Counts in lengths of Direction, so it is a true distance only if Direction has length 1: with
  // {0, 0, 2}, At(3) lies 6 away.
  constexpr Vec3 At(float distance) const { return Origin + Direction * distance; }
};

// Extents are half the size: {1, 2, 3} around a center at zero reaches from {-1, -2, -3} to {1, 2,
// 3}, with a Size of {2, 4, 6}.
struct Bounds {
  Vec3 Center, Extents;
  constexpr Vec3 Min() const { return Center - Extents; }
  constexpr Vec3 Max() const { return Center + Extents; }
  constexpr Vec3 Size() const { return Extents * 2; }
};

// The factor of Lerp, Slerp and NLerp is clamped to 0…1, that of LerpFree is not.
constexpr float LerpFree(float a, float b, float t) { return a + (b - a) * t; }
// Goes on beyond the ends: from 10 to 20, a t of 1.5 gives 25 in each component.
constexpr Vec2 LerpFree(Vec2 a, Vec2 b, float t) { return a + (b - a) * t; }
constexpr Vec3 LerpFree(Vec3 a, Vec3 b, float t) { return a + (b - a) * t; }
// Clamps, then leaves the rest to LerpFree: from 10 to 20, a t of 1.5 gives 20 and one of -1 gives
// 10. A t that is not a number passes both tests unclamped.
constexpr float Lerp(float a, float b, float t) { return LerpFree(a, b, t < 0 ? 0 : t > 1 ? 1 : t); }
constexpr Vec2 Lerp(Vec2 a, Vec2 b, float t) { return LerpFree(a, b, t < 0 ? 0 : t > 1 ? 1 : t); }
constexpr Vec3 Lerp(Vec3 a, Vec3 b, float t) { return LerpFree(a, b, t < 0 ? 0 : t > 1 ? 1 : t); }
Quat Slerp(Quat a, Quat b, float t);
Quat NLerp(Quat a, Quat b, float t);

}  // namespace engine
