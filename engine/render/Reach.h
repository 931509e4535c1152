/*
 * Grows a box around spheres and returns it as its center and half its size.
 */
#pragma once
#include <algorithm>
#include <limits>

#include "engine/math/Vectors.h"

namespace engine::detail {

// Grows around what is added.
class Reach {
public:
  void Add(Vec3 middle, float radius) {
    _min = {std::min(_min.x, middle.x - radius), std::min(_min.y, middle.y - radius),
            std::min(_min.z, middle.z - radius)};
    _max = {std::max(_max.x, middle.x + radius), std::max(_max.y, middle.y + radius),
            std::max(_max.z, middle.z + radius)};
  }
  // The box starts inside out, and the first Add turns it right on all axes, so x suffices. Ask
  // this before Bounds, whose extents are negative until then.
  bool IsEmpty() const { return _min.x > _max.x; }
  engine::Bounds Bounds() const { return {(_min + _max) / 2, (_max - _min) / 2}; }

private:
  static constexpr float Far = std::numeric_limits<float>::max();
  Vec3 _min{Far, Far, Far}, _max{-Far, -Far, -Far};
};

}  // namespace engine::detail
