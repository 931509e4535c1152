#pragma once
#include <vector>

#include "engine/math/Color.h"

namespace engine {

// Colours over 0…1, blended between its keys.
class Gradient {
public:
  struct Key {
    float Time = 0;
    engine::Color Color;
    bool operator==(const Key&) const = default;
  };

  Gradient() = default;
  explicit Gradient(const std::vector<Key>& keys);

  // Holds its end colours; white without keys.
  Color At(float time) const;
  const std::vector<Key>& Keys() const { return _keys; }
  bool operator==(const Gradient&) const = default;

private:
  std::vector<Key> _keys;  // in the order of time
};

}  // namespace engine
