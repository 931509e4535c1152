#pragma once
#include <cstring>

#include "engine/math/Vectors.h"

// For what runs for each vertex or bone in each frame: four numbers that the processor works on at once. The results
// are the same as one by one.
namespace engine::detail {

using Four = float __attribute__((vector_size(16)));

inline Four Load(const float* from) {
  Four four;
  std::memcpy(&four, from, sizeof(four));
  return four;
}
inline void Store(void* to, Four four) { std::memcpy(to, &four, sizeof(four)); }
inline Four Min(Four a, Four b) { return a < b ? a : b; }
inline Four Max(Four a, Four b) { return a > b ? a : b; }
inline Four Abs(Four four) { return Max(four, -four); }

// A matrix, held in registers.
struct Columns {
  explicit Columns(const Mat4& m) : X(Load(m.M)), Y(Load(m.M + 4)), Z(Load(m.M + 8)), W(Load(m.M + 12)) {}
  // Of three numbers.
  [[gnu::always_inline]] Four Direction(const float* v) const { return X * v[0] + Y * v[1] + Z * v[2]; }
  [[gnu::always_inline]] Four Point(const float* v) const { return Direction(v) + W; }
  [[gnu::always_inline]] void Scale(float weight) {
    X *= weight;
    Y *= weight;
    Z *= weight;
    W *= weight;
  }
  [[gnu::always_inline]] void Add(const Columns& other, float weight) {
    X += other.X * weight;
    Y += other.Y * weight;
    Z += other.Z * weight;
    W += other.W * weight;
  }

  Four X, Y, Z, W;
};

}  // namespace engine::detail
