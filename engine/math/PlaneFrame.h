#pragma once
#include "engine/math/Vectors.h"

namespace engine {

// Turns places in the world into the x and y of something flat. Its matrix may lack a depth, as that of many rectangles
// does, so that it has no inverse.
struct PlaneFrame {
  explicit PlaneFrame(const Mat4& matrix) {
    Vec3 right = matrix.Direction({1, 0, 0}), up = matrix.Direction({0, 1, 0}), start = matrix.Translation();
    float rr = Dot(right, right), uu = Dot(up, up), ru = Dot(right, up), determinant = rr * uu - ru * ru;
    IsValid = determinant > 0;
    if (!IsValid) return;
    X = (right * uu - up * ru) / determinant;
    Y = (up * rr - right * ru) / determinant;
    Start = {-Dot(X, start), -Dot(Y, start)};
  }
  Vec2 operator()(Vec3 world) const { return {Dot(X, world) + Start.x, Dot(Y, world) + Start.y}; }

  Vec3 X, Y;
  Vec2 Start;
  bool IsValid;  // false when a side has no length
};

}  // namespace engine
